import { Directive, inject } from '@angular/core';
import { ASSISTANT_CONFIGURATION } from './configuration.token';

/** For the assistant's own words. The page around them may be in another language, and be read out by another voice. */
@Directive({ selector: '[qzvAiOwnLanguage]', host: { '[attr.lang]': 'language' } })
export class OwnLanguageDirective {
  protected readonly language = inject(ASSISTANT_CONFIGURATION).lang;
}
