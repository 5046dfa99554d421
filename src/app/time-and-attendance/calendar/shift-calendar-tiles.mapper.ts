/*
 * Flattens the days of a schedule into one list of calendar entries. The calendar fields are made
 * once for a day and spread into its entries, so a shift and a day off agree on their date. A day
 * with neither adds nothing.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, readDate } from '@app/core';
import { BadgeType } from '@app/ui';
import { DayOffTypes } from '../kiv-staff-types';
import { MapperUtils } from '../mapper-utils';
import { ShiftDay } from '../shifts/shift-day.mapper';
import { CALENDAR_COLORS, CalendarTile } from './calendar-tile';

/**
 * The Record type demands a title for each of the DayOffTypes. The table also decides below which
 * ids count as a day off.
 */
const DAY_OFF_TITLES: Record<DayOffTypes, string> = {
  [DayOffTypes.COMPLETE]: 'common.day-off',
  [DayOffTypes.MORNING]: 'common.morning-off',
  [DayOffTypes.AFTERNOON]: 'common.afternoon-off',
};

/** The shifts of each day, then its day off. */
@Injectable({ providedIn: 'root' })
export class ShiftCalendarTilesMapper implements Mapper<readonly ShiftDay[], CalendarTile[]> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  map(days: readonly ShiftDay[]): CalendarTile[] {
    return days.flatMap(({ businessDate, daysOffId, shifts }) => {
      // The day comes from businessDate and not from the start or end of a shift, so a shift from
      // 22:00 to 02:00 stays whole on one day.
      const day = this.mapperUtils.getCalendarDay(readDate(businessDate)!);
      const tiles = shifts.map((shift): CalendarTile => ({
        ...day,
        type: 'assigned-shift',
        id: shift.id,
        title: shift.unitDescription ?? '',
        time: this.mapperUtils.getShiftTimes(shift),
        jobPosition: shift.jobAbbr,
        jobColor: shift.jobColor,
        borderedColor: CALENDAR_COLORS.brand,
        state: BadgeType.Assigned,
        extras: { startDate: readDate(shift.startDate), endDate: readDate(shift.endDate) },
        shiftReadingConfirmationDate: shift.shiftReadingConfirmationDate,
      }));
      // An id of 0, a missing one or one without a title gives no entry.
      if (daysOffId && daysOffId in DAY_OFF_TITLES) {
        tiles.push({
          ...day,
          type: 'day-off',
          id: daysOffId,
          title: this.i18n.translate(DAY_OFF_TITLES[daysOffId]),
          borderedColor: CALENDAR_COLORS.base300,
        });
      }
      return tiles;
    });
  }
}
