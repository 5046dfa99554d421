import { ChangeDetectionStrategy, Component, ErrorHandler, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AuthConstants, AuthService, I18nPipe, backFromProvider } from '@app/core';
import { SignInWaitComponent } from '../shared/sign-in-wait.component';
import { injectBackToLogin } from './back-to-login';

/** Goes straight on to the provider's sign-in page: a link to here spares the login page. */
@Component({
  selector: 'orvel-oidc-authenticate',
  imports: [I18nPipe, SignInWaitComponent],
  templateUrl: './single-sign-on.html',
  styleUrl: './single-sign-on.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OidcAuthenticateComponent {
  constructor() {
    const backToLogin = injectBackToLogin();
    const errorHandler = inject(ErrorHandler);
    const router = inject(Router);
    backFromProvider()
      .pipe(takeUntilDestroyed())
      .subscribe(() => void router.navigateByUrl(`/${AuthConstants.LoginPath}`, { replaceUrl: true }));
    inject(AuthService)
      .loginWithOS()
      .catch((error: unknown) => {
        errorHandler.handleError(error);
        backToLogin();
      });
  }
}
