/*
 * Spreads an absence over the days it covers, with the same id, title and colour on each of them.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, datesBetween, endOfDay, readDate } from '@app/core';
import { AbsenceRecord } from '../absences/absence.mapper';
import { MapperUtils } from '../mapper-utils';
import { CALENDAR_COLORS, CalendarTile } from './calendar-tile';

/** One entry for each day of an absence. */
@Injectable({ providedIn: 'root' })
export class AbsenceCalendarTilesMapper implements Mapper<AbsenceRecord, CalendarTile[]> {
  private readonly mapperUtils = inject(MapperUtils);
  private readonly i18n = inject(I18nService);

  map({ startDate, endDate, absenceType, absenceTypeId }: AbsenceRecord): CalendarTile[] {
    // Without an end, the absence covers its first day alone. Times of day are cut off, so they
    // have no say in which days count.
    const [firstDay, lastDay] = [startDate, endDate ?? startDate].map((date) => date.split('T')[0]);
    // The later bound goes first, as the end of its day, so that the last day is included.
    return datesBetween(endOfDay(lastDay), readDate(firstDay)!).map((date) => ({
      ...this.mapperUtils.getCalendarDay(date),
      type: 'absence',
      id: absenceTypeId,
      absenceType: absenceTypeId,
      title: absenceType || this.i18n.translate('common.absence'),
      duration: '1',
      borderedColor: CALENDAR_COLORS.base300,
    }));
  }
}
