import { EnvironmentProviders, Provider } from '@angular/core';
import { TranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { of } from 'rxjs';
import english from '../../../assets/i18n/en.json';

/** The app's English texts, there at once: a component shows what an English-speaking user reads. */
export function provideTexts(): (Provider | EnvironmentProviders)[] {
  const loader = { provide: TranslateLoader, useValue: { getTranslation: () => of(english) } };
  return [provideTranslateService({ lang: 'en', fallbackLang: 'en', loader })];
}
