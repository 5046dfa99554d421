/*
 * Lists facts about a user as rows, each left out when its field is empty, so the parent needn't
 * check what is known. The values come straight from the record, apart from the start date, which
 * goes through the date pipe in its short form. The line above the rows belongs to the host and is
 * drawn even if no row is.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe, UserInfo } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Where the user works, since when, and their e-mail address: whatever of it is known. */
@Component({
  selector: 'orvel-personal-details',
  imports: [I18nPipe, OrvelDatePipe, OrvelIconComponent],
  template: `
    @let user = userInfo();
    @if (user.department) {
      <p>
        <b>{{ 'profile.department' | i18n }}</b> {{ user.department }}
      </p>
    }
    @if (user.site) {
      <p>
        <b>{{ 'profile.site' | i18n }}</b> {{ user.site }}
      </p>
    }
    @if (user.startDate) {
      <p>
        <b>{{ 'profile.start-date' | i18n }}</b> {{ user.startDate | orvelDate: 'short' }}
      </p>
    }
    @if (user.email) {
      <p class="email"><orvel-icon type="filled" icon="email" /> {{ user.email }}</p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-8);
      padding-top: var(--orvel-space-16);
      border-top: 1px solid var(--orvel-border-color);
      overflow-wrap: anywhere;
    }

    b {
      color: var(--orvel-text-color-heading);
      font-weight: 600;
    }

    .email {
      --orvel-icon-background: var(--orvel-color-brand-100);
      --orvel-icon-boarder-radius: 50%;
      --orvel-icon-color: var(--orvel-color-brand-text);
      --orvel-icon-font-size: 1.8rem;
      --orvel-icon-size: 3.2rem;

      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PersonalDetailsComponent {
  /**
   * Required, so the parent must have the user before it creates this component. With just a site
   * and an e-mail address known, two rows appear, and the grid leaves no gap for the others.
   */
  readonly userInfo = input.required<UserInfo>();
}
