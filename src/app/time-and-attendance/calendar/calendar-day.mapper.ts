/*
 * Gives the fields that entries of the same day share, so that other mappers can spread them into
 * their own.
 */
import { Injectable, inject } from '@angular/core';
import { Mapper, startOfDay } from '@app/core';
import { MapperUtils } from '../mapper-utils';
import { CALENDAR_COLORS, CalendarTile } from './calendar-tile';

/** What the entries of a day have in common. */
@Injectable({ providedIn: 'root' })
export class CalendarDayMapper implements Mapper<Date, CalendarTile> {
  private readonly mapperUtils = inject(MapperUtils);

  map(date: Date): CalendarTile {
    // With the time of day dropped, 08:00 and 22:00 of one day give equal fields.
    const day = startOfDay(date);
    return {
      weekDay: this.mapperUtils.transformToDate(day, 'weekDay'),
      date: this.mapperUtils.transformToDate(day, 'dayOfMonth'),
      dueDate: day,
      businessDate: day.toDateString(),
      bGColor: CALENDAR_COLORS.base50,
    };
  }
}
