import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  ApplicationConfig,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { I18nService, LanguageCode, registerLocale } from '@app/core';
import { APP_ROUTES } from './app.routes';

/** Nothing is drawn before the texts are there. */
async function initLocalesAndTranslations(): Promise<void> {
  const i18n = inject(I18nService);
  await Promise.all([registerLocale(i18n.getSupportedLanguage('en') as LanguageCode), i18n.init()]);
  i18n.translationLoaded.next(true);
}

export const APP_CONFIG: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideRouter(APP_ROUTES),
    provideHttpClient(withInterceptorsFromDi()),
    provideTranslateService(),
    provideAppInitializer(initLocalesAndTranslations),
  ],
};
