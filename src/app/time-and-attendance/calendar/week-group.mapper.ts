/*
 * Sorts calendar entries by day and gathers them into weeks, the earliest first. WeekUtils gives
 * the number and year that identify a week, and the text of its range.
 */
import { Injectable, inject } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { DayOffTypes } from '../kiv-staff-types';
import { CalendarTile } from './calendar-tile';
import { WeekUtils } from './week-utils';

/** The entries of one week, in the order of their days. */
export interface CalendarWeek {
  /** "04 Mar - 10 Mar" */
  dateRange: string;
  days: CalendarTile[];
}

@Injectable({ providedIn: 'root' })
export class WeekGroupMapper implements Mapper<readonly CalendarTile[], CalendarWeek[]> {
  private readonly weekUtils = inject(WeekUtils);

  map(tiles: readonly CalendarTile[]): CalendarWeek[] {
    // On the same day a morning off moves to the front; the sort is stable, so the others keep the
    // order they came in.
    const entries = tiles
      .map((tile) => ({ tile, day: readDate(tile.businessDate)! }))
      .sort(
        (first, second) =>
          first.day.getTime() - second.day.getTime() ||
          Number(isMorningOff(second.tile)) - Number(isMorningOff(first.tile)),
      );

    // A Map keeps the order of insertion, so sorted entries give sorted weeks.
    const weeks = new Map<string, CalendarWeek>();
    for (const { tile, day } of entries) {
      const [week, year] = [this.weekUtils.getWeek(day), this.weekUtils.getWeekYear(day)];
      // The year is that of the week: 1 January 2027 gets 53/2026, like 31 December 2026.
      const key = `${week}/${year}`;
      if (!weeks.has(key)) {
        weeks.set(key, { dateRange: this.weekUtils.getDateRangeFromWeekNumber(week, year), days: [] });
      }
      weeks.get(key)!.days.push(tile);
    }
    return [...weeks.values()];
  }
}

/** It comes before the shifts of its day. */
const isMorningOff = ({ type, id, preference }: CalendarTile) =>
  type === 'day-off' && id === DayOffTypes.MORNING && !preference;
