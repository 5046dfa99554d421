import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AuthService, I18nPipe, LogoutService } from '@app/core';

/** Stands where the home page will be, with just enough to see that the sign-in holds. */
@Component({
  selector: 'orvel-start-page',
  imports: [I18nPipe],
  template: `
    <button type="button" (click)="update()">{{ 'common.update' | i18n }}</button>
    <button type="button" (click)="logoutService.logout()">{{ 'menu.user-profile.signout' | i18n }}</button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StartPageComponent {
  private readonly authService = inject(AuthService);
  protected readonly logoutService = inject(LogoutService);

  protected update(): void {
    this.authService.obtainAccessCode().subscribe();
  }
}
