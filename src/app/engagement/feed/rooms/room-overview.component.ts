import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { I18nPipe, NavigationLinks } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** How many of its kind there are, above a room's list, and the way to the user's own. */
@Component({
  selector: 'orvel-room-overview',
  imports: [I18nPipe, OrvelIconComponent, RouterLink],
  template: `
    <h2>{{ text() }}</h2>
    <a class="hit-area" [routerLink]="profileLink">
      {{ 'common.see-mine' | i18n }}
      <orvel-icon icon="chevron-right" />
    </a>
  `,
  styleUrl: '../../onward-link.scss',
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--orvel-space-4) var(--orvel-space-16);
      padding: 24px 0 16px;
    }

    @media (width < 992px) {
      :host {
        padding: 8px 0 12px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RoomOverviewComponent {
  readonly text = input.required<string>();

  protected readonly profileLink = NavigationLinks.Profile.link;
}
