import { formatDate } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { addDays, weekDays } from '@app/core';
import { MapperUtils } from '../mapper-utils';

/** Weeks run from Monday to Sunday and belong to the year of their Thursday. */
@Injectable({ providedIn: 'root' })
export class WeekUtils {
  private readonly mapperUtils = inject(MapperUtils);

  getWeek(date: Date): number {
    return Number(formatDate(date, 'w', 'en'));
  }

  getWeekYear(date: Date): number {
    return weekDays(date)[3].getFullYear();
  }

  /** "04 Mar - 10 Mar" */
  getDateRangeFromWeekNumber(weekNumber: number, weekYear = this.getWeekYear(new Date())): string {
    const fourthOfJanuary = new Date(weekYear, 0, 4); // always in the first week
    const days = weekDays(addDays(fourthOfJanuary, 7 * (weekNumber - 1)));
    return [days[0], days[6]]
      .map((day) => this.mapperUtils.transformToDate(day, 'dayMonthShort'))
      .join(' - ');
  }
}
