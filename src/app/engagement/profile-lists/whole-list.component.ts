import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { I18nPipe, NavigationLinks } from '@app/core';
import { DrawerComponent, OrvelIconComponent, ViewHeaderComponent } from '@app/ui/components';

/** A list of a profile that lies over the page, so that there is room for all of it. */
@Component({
  selector: 'orvel-whole-list',
  imports: [DrawerComponent, I18nPipe, OrvelIconComponent, RouterLink, ViewHeaderComponent],
  template: `
    <orvel-drawer
      size="l"
      [customHeader]="true"
      [closesByStepBack]="!isAddressed()"
      (onClose)="onClose.emit()"
    >
      <orvel-view-header
        header
        type="secondary"
        [title]="title()"
        [hideBreadcrumbsInSecondary]="true"
        [hideChatColumnInSecondary]="false"
        [useEmitter]="true"
        (onBackEmitter)="onBack.emit()"
      >
        <a class="hit-area" secondaryActionsSlot [routerLink]="feedLink">
          {{ 'common.see-everybody' | i18n }}
          <orvel-icon icon="chevron-right" />
        </a>
      </orvel-view-header>
      <div><ng-content /></div>
    </orvel-drawer>
  `,
  styleUrl: '../onward-link.scss',
  styles: `
    :host {
      --orvel-drawer-content-padding: 0 var(--orvel-space-24);
      --orvel-drawer-width-l: 100%;
    }

    div {
      max-width: 72rem;
      margin-inline: auto;
      padding-block: var(--orvel-space-24);
    }
  `,
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WholeListComponent {
  readonly title = input.required<string>();
  /** An address has opened the list together with its page. */
  readonly isAddressed = input(false);
  readonly onBack = output();
  readonly onClose = output();

  protected readonly feedLink = NavigationLinks.Feed.link;
}
