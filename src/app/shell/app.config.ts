import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  ApplicationConfig,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import {
  AuthInterceptor,
  AuthService,
  I18nService,
  OperatorIdInterceptor,
  UrlSuffixInterceptor,
  oidcConfigFactory,
  provideOidcAuthentication,
} from '@app/core';
import { APP_ROUTES } from './app.routes';

/** The first navigation finds out whether somebody is signed in. */
const initRemoteConfigAndAuth = (): Promise<void> => inject(AuthService).init();

/** Nothing is drawn before the texts are there. */
async function initLocalesAndTranslations(): Promise<void> {
  const i18n = inject(I18nService);
  await i18n.init();
  i18n.translationLoaded.next(true);
}

export const APP_CONFIG: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideRouter(APP_ROUTES),
    provideHttpClient(withInterceptorsFromDi()),
    { provide: HTTP_INTERCEPTORS, useClass: AuthInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: UrlSuffixInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: OperatorIdInterceptor, multi: true },
    provideTranslateService(),
    provideOidcAuthentication(oidcConfigFactory),
    provideAppInitializer(initRemoteConfigAndAuth),
    provideAppInitializer(initLocalesAndTranslations),
  ],
};
