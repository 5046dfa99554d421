import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SettingsService, UserService } from '@app/core';
import { AvatarInfoComponent } from '@app/ui/components';
import { CompanyUser } from './company-user';

/** A colleague in a list. Face and name lead to the profile, in a new tab with the Ctrl key. */
@Component({
  selector: 'orvel-company-user-list-item',
  imports: [AvatarInfoComponent],
  template: `
    @let user = companyUser();
    <orvel-avatar-info
      mode="thumbnail"
      [thumbnailUrl]="user.avatarUrl"
      [initials]="user.initials"
      [fullName]="user.name"
      [ocupation]="user.jobTitle"
      [businessUnit]="showCompany() ? user.company : ''"
      [highlight]="highlight()"
      [hideStatus]="true"
      [isClickable]="true"
      [showDefaultThemeBackground]="isDefaultTheme()"
      (onClickUser)="navigateToUser($event, user.id)"
    />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      width: var(--orvel-company-user-list-item-width, 405px);
      max-width: 100%;
      min-height: var(--orvel-company-user-list-item-height, 56px);
    }

    @media (width < 992px) {
      :host {
        width: var(--orvel-company-user-list-item-width-mobile, 310px);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyUserListItemComponent {
  private readonly userService = inject(UserService);

  readonly companyUser = input.required<CompanyUser>();
  readonly showCompany = input(true);
  /** Marked wherever the name has it. */
  readonly highlight = input('');

  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$, {
    requireSync: true,
  });

  protected navigateToUser(event: MouseEvent, id: number): void {
    event.preventDefault();
    this.userService.navigateToUserProfile(id, event.ctrlKey);
  }
}
