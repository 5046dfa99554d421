import { Injectable, inject } from '@angular/core';
import { MapperService, SettingsService, environment, subtractDays } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, map } from 'rxjs';
import { AttendanceDay, FinishedShiftTileMapper } from '../attendance/finished-shift-tile.mapper';
import { KivClient } from '../kiv.client';
import { ReplyOf } from '../reply-of';
import { DailyCompliance, DailyComplianceMapper } from './daily-compliance.mapper';
import { TotalTimeMapper, TotalTimeReply } from './total-time.mapper';
import { WorkedTimePeriod, WorkedTimePeriodMapper, WorkedTimePeriodReply } from './worked-time-period.mapper';

type AttendanceEntry = AttendanceDay['entries'][number] & { BusinessDate: string };

/** What employees have worked, and what they should have. */
@Injectable({ providedIn: 'root' })
export class WorkedTimeService {
  private readonly client = inject(KivClient);
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);

  /** A tile for each worked day, as many weeks back as the operator shows. */
  getAttendanceHistory(): Observable<Tile[]> {
    const weeksAgo = this.settingsService.getSettingValue('visiblePastWeeksTA') || 1;
    const dateFrom = subtractDays(new Date(), 7 * weeksAgo).toISOString();
    return this.client.get<AttendanceEntry[]>(environment.getAttendanceHistory, { dateFrom }).pipe(
      map(toDays),
      this.mapper.mapArray(FinishedShiftTileMapper),
      map((tiles) => tiles.filter((tile) => !!tile)),
    );
  }

  getWorkedTimePeriods(): Observable<WorkedTimePeriod[]> {
    return this.client
      .get<WorkedTimePeriodReply[]>(environment.workedTimePeriods)
      .pipe(this.mapper.mapArray(WorkedTimePeriodMapper));
  }

  getWorkedTime(periodId: number): Observable<number | null> {
    return this.getTotal(environment.kivLabourComplianceStaffGetWorkedTime, periodId);
  }

  getContractedTime(periodId: number): Observable<number | null> {
    return this.getTotal(environment.kivLabourComplianceStaffGetContractedTime, periodId);
  }

  getAccruedTime(periodId: number): Observable<number | null> {
    return this.getTotal(environment.kivLabourComplianceStaffGetAccruedTime, periodId);
  }

  getExceedDefectTime(periodId: number): Observable<number | null> {
    return this.getTotal(environment.kivLabourComplianceStaffGetExceedDefectTime, periodId);
  }

  /** The days are texts such as "Tue Mar 05 2024". */
  getDailyCompliance(startDate: string, endDate: string): Observable<DailyCompliance[]> {
    const period = { StartDate: startDate, EndDate: endDate };
    return this.client
      .get<ReplyOf<DailyCompliance>[]>(environment.kivLabourComplianceStaffDailyCompliance, period)
      .pipe(this.mapper.mapArray(DailyComplianceMapper));
  }

  private getTotal(path: string, periodId: number): Observable<number | null> {
    return this.client.get<TotalTimeReply>(path, { periodId }).pipe(this.mapper.map(TotalTimeMapper));
  }
}

/** The days in the order in which the service first names them. */
function toDays(entries: AttendanceEntry[]): AttendanceDay[] {
  const days = new Map<string, AttendanceEntry[]>();
  for (const entry of entries) {
    days.set(entry.BusinessDate, [...(days.get(entry.BusinessDate) ?? []), entry]);
  }
  return [...days].map(([businessDate, dayEntries]) => ({ businessDate, entries: dayEntries }));
}
