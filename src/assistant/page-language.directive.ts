import { DOCUMENT, Directive, inject } from '@angular/core';

/** For questions and answers among the assistant's own words: people ask in the language of the page. */
@Directive({ selector: '[qzvAiPageLanguage]', host: { '[attr.lang]': 'language' } })
export class PageLanguageDirective {
  protected readonly language = inject(DOCUMENT).documentElement.lang;
}
