import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

/** Without a start there are no holidays ahead. */
export interface NextHolidays {
  startDate?: string;
  endDate?: string;
  daysToHoliday?: number;
  totalDays?: number;
}

@Injectable({ providedIn: 'root' })
export class NextHolidaysMapper implements Mapper<ReplyOf<NextHolidays>, NextHolidays> {
  map(reply: ReplyOf<NextHolidays>): NextHolidays {
    return toModel(reply);
  }
}
