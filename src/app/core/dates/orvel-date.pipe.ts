import { formatDate } from '@angular/common';
import { Injectable, Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '../translation/i18n.service';
import { isValidDate } from './order';

export const DATE_FORMATS = {
  default: 'EEEE dd MMMM yyyy',
  default2: 'EEEE dd MMMM yyyy',
  dateTime: 'EEEE dd MMMM yyyy HH:mm',
  dayTime: 'dd/MM/yyyy HH:mm',
  short: 'EEEE dd MMMM',
  shortYear: 'EEEE d MMMM y',
  dayMonth: 'dd MMMM',
  dayMonthShort: 'dd MMM',
  medium: 'MMM d, y, HH:mm',
  long: 'MMMM d, y · HH:mm',
  post: 'dd/MM/yy, HH:mm a',
  year: 'yyyy',
  shortTime: 'HH:mm',
  shortWeekDay: 'EEE dd/LL',
  evaluationPeriod: 'dd MMM yyyy',
  evaluationInfoPeriod: 'dd/MM/yy',
  evaluationNote: 'dd/MM/yy HH:mm',
  evaluationOption: 'd/M/yyyy',
  weekDay: 'EEEEEE',
  dayOfMonth: 'dd/LL',
  month: 'MMMM',
};

export type DateFormat = keyof typeof DATE_FORMATS;

/** A date in the user's language, or no text for what is none. Mappers inject it to write dates into their texts. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'orvelDate' })
export class OrvelDatePipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(date: Date | string | number | null | undefined, format: DateFormat = 'default'): string {
    if (date == null || !isValidDate(new Date(date))) return '';
    const pattern = DATE_FORMATS[format] ?? 'mediumDate'; // a name out of data may be none of ours
    return formatDate(date, pattern, this.i18n.getCurrentCulture());
  }
}
