import { registerLocaleData } from '@angular/common';

/** Date, number and plural forms: a piece for each language, fetched when the language is chosen. */
const LOCALE_DATA = {
  en: () => import('@angular/common/locales/en'),
  es: () => import('@angular/common/locales/es'),
  de: () => import('@angular/common/locales/de'),
  fr: () => import('@angular/common/locales/fr'),
  it: () => import('@angular/common/locales/it'),
  pt: () => import('@angular/common/locales/pt'),
  sv: () => import('@angular/common/locales/sv'),
  da: () => import('@angular/common/locales/da'),
  fi: () => import('@angular/common/locales/fi'),
  no: () => import('@angular/common/locales/no'),
  nl: () => import('@angular/common/locales/nl'),
  et: () => import('@angular/common/locales/et'),
  lt: () => import('@angular/common/locales/lt'),
  sk: () => import('@angular/common/locales/sk'),
  lv: () => import('@angular/common/locales/lv'),
  sq: () => import('@angular/common/locales/sq'),
  uk: () => import('@angular/common/locales/uk'),
  sl: () => import('@angular/common/locales/sl'),
  bg: () => import('@angular/common/locales/bg'),
  el: () => import('@angular/common/locales/el'),
  bs: () => import('@angular/common/locales/bs'),
  hr: () => import('@angular/common/locales/hr'),
  mk: () => import('@angular/common/locales/mk'),
  mt: () => import('@angular/common/locales/mt'),
  is: () => import('@angular/common/locales/is'),
  ga: () => import('@angular/common/locales/ga'),
  cy: () => import('@angular/common/locales/cy'),
  ja: () => import('@angular/common/locales/ja'),
} satisfies Record<string, () => Promise<{ default: unknown }>>;

export type LanguageCode = keyof typeof LOCALE_DATA;

/** The languages of the app. Norwegian is one language here, whichever of its written forms a device asks for. */
export const SUPPORTED_LANGUAGES = Object.keys(LOCALE_DATA) as LanguageCode[];

/** Makes a language's dates and numbers known to the framework; English ones stand in when they cannot be had. */
export async function registerLocale(language: string): Promise<void> {
  if (language === 'en') return; // is built in
  try {
    registerLocaleData((await LOCALE_DATA[language as LanguageCode]()).default, language);
  } catch (error) {
    console.error(`Failed to load locale data for ${language}:`, error);
    void globalThis.replacePages?.(); // may bring them for the next start
    registerLocaleData((await LOCALE_DATA.en()).default, language);
  }
}
