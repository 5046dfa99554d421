import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { RouterLink, RouterLinkActive } from '@angular/router';
import { I18nPipe, NavigationLinks, UserInfo } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Who is signed in, with the way to their profile and out of the app. */
@Component({
  selector: 'orvel-menu-profile',
  imports: [I18nPipe, OrvelIconComponent, RouterLink, RouterLinkActive],
  template: `
    <button type="button" class="row" [attr.aria-expanded]="areDetailsOpen()" (click)="showDetails()">
      <span class="initials" aria-hidden="true">{{ userInfo().initials }}</span>
      <span class="label">
        <span class="one-line">{{ userInfo().name }}</span>
        <span class="one-line email">{{ userInfo().email }}</span>
      </span>
      <orvel-icon class="chevron" icon="chevron-right" />
    </button>
    @if (areDetailsOpen()) {
      <a
        class="child"
        [routerLink]="profileLink"
        routerLinkActive="child--active"
        ariaCurrentWhenActive="page"
        (click)="profileChosen.emit()"
      >
        {{ 'menu.user-profile.view-profile' | i18n }}
      </a>
      <button type="button" class="child" (click)="logoutEvent.emit()">
        {{ 'menu.user-profile.signout' | i18n }}
      </button>
    }
  `,
  styleUrl: './menu-profile.component.scss',
  host: { '[class.expanded]': 'isExpanded()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuProfileComponent {
  readonly userInfo = input.required<UserInfo>();
  readonly isExpanded = input(false);
  readonly detailsToggled = output();
  readonly profileChosen = output();
  readonly logoutEvent = output();

  protected readonly areDetailsOpen = linkedSignal<boolean, boolean>({
    source: this.isExpanded,
    computation: (isExpanded, previous) => isExpanded && !!previous?.value,
  });
  protected readonly profileLink = NavigationLinks.Profile.link;

  protected showDetails(): void {
    this.areDetailsOpen.update((areOpen) => !areOpen);
    this.detailsToggled.emit();
  }
}
