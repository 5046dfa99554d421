import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf } from '../reply-of';

/** The holidays that the employee asks for, and the period and balance that they are taken from. */
export interface HolidayPreferenceDetails {
  /** Missing until the service has the preference. */
  id?: number | null;
  activePeriodId: number;
  startDate: Date;
  endDate: Date;
  daysDifference: number;
  employeeId?: number;
  startPeriod: Date;
  endPeriod: Date;
  unitId: number;
  /** Null when the employee may not know the balance. */
  maxNumberOfPreference: number | null;
}

export type HolidayPreferenceRequest = ReplyOf<HolidayPreferenceDetails>;

@Injectable({ providedIn: 'root' })
export class HolidayPreferenceRequestMapper implements Mapper<
  HolidayPreferenceDetails,
  HolidayPreferenceRequest
> {
  map(preference: HolidayPreferenceDetails): HolidayPreferenceRequest {
    return {
      Id: preference.id ?? null,
      ActivePeriodId: preference.activePeriodId,
      StartDate: preference.startDate,
      EndDate: preference.endDate,
      DaysDifference: preference.daysDifference,
      EmployeeId: preference.employeeId,
      StartPeriod: preference.startPeriod,
      EndPeriod: preference.endPeriod,
      UnitId: preference.unitId,
      MaxNumberOfPreference: preference.maxNumberOfPreference,
    };
  }
}
