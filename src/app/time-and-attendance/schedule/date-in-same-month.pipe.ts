import { Pipe, PipeTransform } from '@angular/core';
import { isSameMonth } from '@app/core';

@Pipe({ name: 'orvelDateInSameMonth' })
export class DateInSameMonthPipe implements PipeTransform {
  transform(first: Date, second: Date): boolean {
    return isSameMonth(first, second);
  }
}
