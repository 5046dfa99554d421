import { HTTP_INTERCEPTORS } from '@angular/common/http';
import {
  EnvironmentProviders,
  ErrorHandler,
  Provider,
  afterNextRender,
  inject,
  provideAppInitializer,
} from '@angular/core';
import { LocalKey } from '../../configuration/local-storage';
import { whenIdle } from '../../device/when-idle';
import { AUTH_SERVICE_TOKEN } from '../auth.service';
import { provideAuthorization } from './authorization.service';
import { AbstractAuthenticationService, OidcAuthService } from './oidc-auth.service';
import { OidcBearerInterceptor } from './oidc-bearer.interceptor';
import { OidcConfiguration, OidcSettings } from './oidc-configuration';
import { addressCarriesCode } from './oidc-sign-in';

export function provideOidcAuthentication(settings: () => OidcSettings): (Provider | EnvironmentProviders)[] {
  return [
    provideAuthorization(settings),
    { provide: HTTP_INTERCEPTORS, useClass: OidcBearerInterceptor, multi: true },
    { provide: OidcConfiguration, useFactory: () => new OidcConfiguration(settings()) },
    { provide: AbstractAuthenticationService, useExisting: OidcAuthService },
    provideAppInitializer(setUpOidc),
  ];
}

/** The start waits only for a sign-in that is there to be taken up. Otherwise the set-up just spares the user a wait. */
function setUpOidc(): Promise<void> | undefined {
  const authService = inject(AUTH_SERVICE_TOKEN);
  const errorHandler = inject(ErrorHandler);
  const oidcAuthService = inject(OidcAuthService);
  if (inject(OidcConfiguration).snapshot.disableAutoSetup) return undefined;

  const setup = () =>
    oidcAuthService.setup().catch((reason: unknown) => {
      errorHandler.handleError(new Error(`Impossible to setup OIDC authentication. ${textOf(reason)}`));
    });
  // A tab that was closed or asleep when its user signed out in another one still holds the tokens.
  if (localStorage.getItem(LocalKey.AsksForPassword) && !addressCarriesCode()) oidcAuthService.forget();
  if (oidcAuthService.isExpected()) return setup();
  afterNextRender(() => whenIdle(() => authService.hasToken || void setup()));
  return undefined;
}

/** The client library fails with errors, with events and with plain texts. */
function textOf(reason: unknown): string {
  const { message, type } = Object(reason) as { message?: string; type?: string };
  return message ?? type ?? String(reason);
}
