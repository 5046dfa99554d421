import { ChangeDetectionStrategy, Component, ErrorHandler, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import {
  AuthMethod,
  AuthService,
  I18nPipe,
  InitializationService,
  OidcAuthService,
  SettingsService,
} from '@app/core';
import { SignInWaitComponent } from '../shared/sign-in-wait.component';
import { injectBackToLogin } from './back-to-login';
import { handOver } from './hand-over';

/** Where the provider sends its users back to. The start of the app has exchanged its code for tokens by now. */
@Component({
  selector: 'orvel-oidc-callback',
  imports: [I18nPipe, SignInWaitComponent],
  templateUrl: './single-sign-on.html',
  styleUrl: './single-sign-on.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OidcCallbackComponent {
  private readonly authService = inject(AuthService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly initializationService = inject(InitializationService);
  private readonly oidcAuthService = inject(OidcAuthService);
  private readonly settingsService = inject(SettingsService);

  constructor() {
    const backToLogin = injectBackToLogin();
    if (this.oidcAuthService.hasValidAccessToken()) void this.openFirstPage();
    else void handOver().then(backToLogin); // refused or given up at the provider
  }

  private async openFirstPage(): Promise<void> {
    await this.authService.setAuthMethod(AuthMethod.Oauth2);
    await this.initializationService.clear();
    await this.initializationService.reInitialisation();
    if (this.settingsService.isSettingEnabled('zuno')) await this.obtainAccessCode();
    await this.initializationService.handleInitNavigationPage();
  }

  /** Learning content asks for the code later; everything else works without it. */
  private async obtainAccessCode(): Promise<void> {
    try {
      await firstValueFrom(this.authService.obtainAccessCode());
    } catch (error) {
      this.errorHandler.handleError(error);
    }
  }
}
