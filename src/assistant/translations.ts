import { Injectable, Provider } from '@angular/core';
import {
  TranslateLoader,
  TranslationObject,
  provideTranslateLoader,
  provideTranslateService,
} from '@ngx-translate/core';
import { Observable, defer, map } from 'rxjs';
import type english from './i18n/en.i18n.json';
import { QzvAILanguages } from './vocabulary';

/** Each language is a piece of its own, and has every text that English has. */
const LANGUAGES: Record<QzvAILanguages, () => Promise<{ default: typeof english }>> = {
  en: () => import('./i18n/en.i18n.json'),
  es: () => import('./i18n/es.i18n.json'),
  fr: () => import('./i18n/fr.i18n.json'),
  pt: () => import('./i18n/pt.i18n.json'),
};

@Injectable()
class AssistantTranslationLoader implements TranslateLoader {
  getTranslation(language: QzvAILanguages): Observable<TranslationObject> {
    return defer(LANGUAGES[language]).pipe(map(({ default: texts }) => texts));
  }
}

export const provideAssistantTranslations = (lang = QzvAILanguages.EN): Provider[] =>
  provideTranslateService({
    lang,
    fallbackLang: lang,
    loader: provideTranslateLoader(AssistantTranslationLoader),
  });
