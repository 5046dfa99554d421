import { formatDate } from '@angular/common';
import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService, isValidDate } from '@app/core';

/** A date in the user's language, by default "Monday 30 December". What is no date gives no text. */
@Pipe({ name: 'orvelDateDayMonth' })
export class OrvelDateDayMonthPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(date: Date | string | number | null | undefined, pattern = 'EEEE dd MMMM'): string | null {
    if (!date) return null;
    return isValidDate(new Date(date)) ? formatDate(date, pattern, this.i18n.getCurrentCulture()) : '';
  }
}
