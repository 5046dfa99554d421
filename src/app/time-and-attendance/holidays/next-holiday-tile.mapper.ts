import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper } from '@app/core';
import { Tile } from '@app/tiles';
import { NextHolidays } from './next-holidays.mapper';

@Injectable({ providedIn: 'root' })
export class NextHolidayTileMapper implements Mapper<NextHolidays, Tile> {
  private readonly i18n = inject(I18nService);

  map({ startDate, endDate, daysToHoliday, totalDays }: NextHolidays): Tile {
    return {
      id: 0,
      type: 'kiv-staff-next-holiday',
      title: this.i18n.translate('tile.kiv-staff-next-holiday'),
      isJob: false,
      isNextHoliday: true,
      noHolidays: !startDate,
      holidayStartDate: startDate,
      holidayEndDate: endDate,
      daysToHoliday,
      totalDays,
    };
  }
}
