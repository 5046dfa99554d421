/*
 * Turns one worked day into a single tile, joining its clock-ins, breaks and units into one text
 * each. A missing day, or one without entries, gives undefined in place of a tile. Clock times are
 * formatted by MapperUtils, break lengths by a translated text.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, readDate } from '@app/core';
import { Tile } from '@app/tiles';
import { MapperUtils } from '../mapper-utils';
import { AttendanceControlReply } from './attendance-control.mapper';

/** A worked day, with its clock-ins as the service sent them. */
export interface AttendanceDay {
  businessDate: string;
  entries: (AttendanceControlReply & { ComputableTimeCompliance?: number | null })[];
}

@Injectable({ providedIn: 'root' })
export class FinishedShiftTileMapper implements Mapper<AttendanceDay | null | undefined, Tile | undefined> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  map(day: AttendanceDay | null | undefined): Tile | undefined {
    if (!day?.entries?.length) return undefined;
    const { businessDate, entries } = day;
    const breaks = entries.flatMap((entry) => entry.Breaks ?? []);
    // The Set keeps each unit name once, in the order of its first use: A, B, A reads "A, B". An
    // entry without ComputableTimeCompliance adds 0, as an undefined value would turn the whole
    // sum into NaN.
    return {
      id: 0,
      type: 'kiv-staff-finished-shift',
      title: '',
      isJob: false,
      tileActionButton: false,
      finishedShift: true,
      dueDate: readDate(businessDate),
      shiftUnit: [...new Set(entries.map((entry) => entry.UnitName))].join(', '),
      clockins: entries
        .map((entry) => `${this.getTime(entry.EntryDate)} - ${this.getTime(entry.ExitDate)}`)
        .join(', '),
      workedTime: entries.reduce((sum, entry) => sum + (entry.ComputableTimeCompliance ?? 0), 0),
      breakTimes: breaks.length
        ? breaks.map((each) => this.getMinutes(each.TotalTime)).join(', ')
        : undefined,
    };
  }

  /**
   * An empty result becomes "?", so that a clock-in keeps both of its sides, as in "09:00 - ?".
   */
  private getTime(date: string | null | undefined): string {
    return this.mapperUtils.transformToDate(date, 'shortTime') || '?';
  }

  private getMinutes(seconds: number | null | undefined): string {
    // 89 seconds give 1 minute, 100 give 2, and a missing total gives 0.
    const minutes = Math.round((seconds ?? 0) / 60);
    return this.i18n.translate('kiv-staff.break-times.formatted', { minutes });
  }
}
