import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';

/** A count with its word: "1 comment", "3 comments". */
@Pipe({ name: 'counted' })
export class CountedPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(...wanted: Parameters<I18nService['count']>): string {
    return this.i18n.count(...wanted);
  }
}
