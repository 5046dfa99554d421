import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';

/** The word right after a count that has a style of its own, with the space between them if there is one. */
@Pipe({ name: 'wordAfter' })
export class WordAfterPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(...wanted: Parameters<I18nService['wordAfter']>): string {
    return this.i18n.wordAfter(...wanted);
  }
}
