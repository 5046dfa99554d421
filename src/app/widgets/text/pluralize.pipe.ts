import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';

/** The text that goes with a count, for a screen that shows the count itself in another way. */
@Pipe({ name: 'pluralize' })
export class PluralizePipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(...wanted: Parameters<I18nService['translateFor']>): string {
    // Maltese joins some numbers to their word, as in "15-il siegħa". Apart from its number it goes without.
    return this.i18n.translateFor(...wanted).replace(/^-il /, '');
  }
}
