import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';

/** The word that goes with a count: "comment" or "comments". The caller shows the count itself. */
@Pipe({ name: 'pluralize' })
export class PluralizePipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(count: number | string | null | undefined, singularKey: string, pluralKey: string): string {
    return this.i18n.translate(count === 1 ? singularKey : pluralKey);
  }
}
