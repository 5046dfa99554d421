import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

export interface HolidayPeriod {
  /** Midnight in UTC, as the service wants it back. */
  startPeriod: Date;
  endPeriod: Date;
  /** Whether the period is in force. */
  current: boolean;
}

export interface HolidaysPeriods {
  activePeriodId: number;
  unitId: number;
  periods: HolidayPeriod[];
}

export interface HolidaysPeriodsReply {
  ActivePeriodId: number;
  UnitId: number;
  Periods: { StartPeriod: string; EndPeriod: string; Current: boolean }[];
}

@Injectable({ providedIn: 'root' })
export class HolidaysPeriodsMapper implements Mapper<HolidaysPeriodsReply, HolidaysPeriods> {
  map(reply: HolidaysPeriodsReply): HolidaysPeriods {
    return {
      activePeriodId: reply.ActivePeriodId,
      unitId: reply.UnitId,
      periods: reply.Periods.map((period) => ({
        startPeriod: utcDay(period.StartPeriod),
        endPeriod: utcDay(period.EndPeriod),
        current: period.Current,
      })),
    };
  }
}

const utcDay = (dateTime: string) => new Date(dateTime.split('T')[0]);
