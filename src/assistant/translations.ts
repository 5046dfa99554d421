import { Injectable, Provider } from '@angular/core';
import {
  TranslateLoader,
  TranslationObject,
  provideTranslateLoader,
  provideTranslateService,
} from '@ngx-translate/core';
import { Observable, defer, map } from 'rxjs';
import { QzvAILanguages } from './vocabulary';

/** Each language is a piece of its own. */
@Injectable()
class AssistantTranslationLoader implements TranslateLoader {
  getTranslation(language: string): Observable<TranslationObject> {
    return defer(() => import(`./i18n/${language}.i18n.json`)).pipe(map(({ default: texts }) => texts));
  }
}

export const provideAssistantTranslations = (lang = QzvAILanguages.EN): Provider[] =>
  provideTranslateService({
    lang,
    fallbackLang: lang,
    loader: provideTranslateLoader(AssistantTranslationLoader),
  });
