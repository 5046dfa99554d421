import { NgLocalization } from '@angular/common';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { LanguageCode, SUPPORTED_LANGUAGES, registerLocale } from './languages';
import { TextTable, fetchTexts } from './texts';

export type Count = number | string | null | undefined;

/** "15-il kumment" and "15件" have no space. */
const FOLLOWS_AT_ONCE = /^[-\u3040-\u9fff]/;

/** Looks texts up in the language of the device. An operator's own words may replace single texts. */
@Injectable({ providedIn: 'root' })
export class I18nService {
  private readonly library = inject(TranslateService);
  private readonly document = inject(DOCUMENT);
  /** Knows the plural forms as `Intl.PluralRules` does, whose start would cost a phone 20 ms. */
  private readonly localization = inject(NgLocalization);
  private readonly bundles = new Map<string, Promise<TextTable>>();

  /** False until the first texts are there; nothing is drawn before. */
  readonly translationLoaded = new BehaviorSubject(false);

  /** Chooses the language and loads its texts; the default language answers for texts that it lacks. */
  async init(options: { defaultLang?: string } = {}): Promise<void> {
    const defaultLanguage = options.defaultLang || 'en';
    const language = this.getSupportedLanguage(defaultLanguage);
    const fallback = this.loadTranslations(defaultLanguage);
    const chosen = language === defaultLanguage ? fallback : this.loadTranslations(language);
    const [hasFallback, hasChosen] = await Promise.all([fallback, chosen].map(succeeds));
    if (!hasFallback && !hasChosen) await chosen;
    if (hasFallback) this.library.setFallbackLang(defaultLanguage);
    this.useLanguage(hasChosen ? language : defaultLanguage);
  }

  /** The text of a key. A key that no language knows comes back unchanged, so a finished text may be given too. */
  translate(key: string, parameters?: Record<string, unknown>): string {
    return key ? (this.library.instant(key, parameters) as string) : '';
  }

  /**
   * The text that goes with a count. One and many have a key each; further forms of a language stand behind the second:
   * "comments.few".
   */
  translateFor(
    count: Count,
    singularKey: string,
    pluralKey: string,
    parameters?: Record<string, unknown>,
  ): string {
    const language = this.getCurrentCulture();
    // In Portuguese as it is written in Portugal, "0" takes the plural. The rules that are at hand are Brazil's.
    const isPlural = typeof count !== 'number' || count < 0 || (!count && language === 'pt');
    const form = isPlural ? 'other' : this.localization.getPluralCategory(count, language);
    if (form === 'one') return this.translate(singularKey, parameters);
    return this.translateKnown(`${pluralKey}.${form}`, parameters) || this.translate(pluralKey, parameters);
  }

  /** A count with its word: "3 comments". */
  count(count: Count, singularKey: string, pluralKey: string): string {
    return `${count ?? 0}${this.wordAfter(count, singularKey, pluralKey)}`;
  }

  /** What follows the count in such a text: " comments". */
  wordAfter(count: Count, singularKey: string, pluralKey: string): string {
    const word = this.translateFor(count, singularKey, pluralKey);
    return FOLLOWS_AT_ONCE.test(word) ? word : ` ${word}`;
  }

  /** The text with the colon that leads to what it names. French has a space before it. */
  caption(key: string): string {
    return this.translate('common.caption', { text: this.translate(key) });
  }

  /** Empty for a key that no language knows, such as that of a new kind of item. */
  translateKnown(key: string, parameters?: Record<string, unknown>): string {
    const text = this.translate(key, parameters);
    return text === key ? '' : text;
  }

  overwriteTranslation(key: string, text: string): void {
    // The library's own "set" reads the dots of a key as levels and would spoil other texts.
    if (key) this.library.setTranslation(this.getCurrentCulture(), { [key]: text }, true);
  }

  async loadTranslations(language: string): Promise<void> {
    const bundle = this.bundles.get(language) ?? fetchLanguage(language);
    this.bundles.set(language, bundle);
    try {
      this.library.setTranslation(language, await bundle, true);
    } catch (error) {
      this.bundles.delete(language); // so that the next attempt asks again
      throw error;
    }
  }

  getCurrentCulture(): string {
    return this.library.getCurrentLang();
  }

  /** Gives every text back the words that it had before an operator's labels replaced them. */
  resetTranslations(): Promise<void> {
    return this.init();
  }

  useLanguage(language: string): void {
    this.library.use(language);
    this.document.documentElement.lang = language; // for screen readers and hyphenation
  }

  getSupportedLanguage(fallback: string): string {
    const primary = this.library.getBrowserLang() ?? '';
    const code = ['nb', 'nn'].includes(primary) ? 'no' : primary;
    return SUPPORTED_LANGUAGES.includes(code as LanguageCode) ? code : fallback;
  }
}

/** The texts; by then the language's dates and numbers are known too. */
async function fetchLanguage(language: string): Promise<TextTable> {
  const [texts] = await Promise.all([fetchTexts(language), registerLocale(language)]);
  return texts;
}

const succeeds = (work: Promise<void>): Promise<boolean> =>
  work.then(
    () => true,
    () => false,
  );
