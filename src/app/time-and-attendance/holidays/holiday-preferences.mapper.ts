import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

/** Days off that the employee has asked for. */
export interface HolidayPreference {
  id: number;
  activePeriodId: number;
  startDate: string;
  endDate: string;
  daysOfDifference: number;
  /** Missing while nobody has answered; then whether the employee has seen the answer. */
  confirmed?: boolean | null;
}

export interface HolidayPreferences {
  maxNumberOfPreference: number;
  preferences: HolidayPreference[];
}

export interface HolidayPreferenceReply {
  Id: number;
  ActivePeriodId: number;
  StartDate: string;
  EndDate: string;
  DaysDifference: number;
  Confirmed?: boolean | null;
}

export interface HolidayPreferencesReply {
  MaxNumberOfPreference?: number | null;
  Preferences?: HolidayPreferenceReply[] | null;
}

@Injectable({ providedIn: 'root' })
export class HolidayPreferencesMapper implements Mapper<HolidayPreferencesReply, HolidayPreferences> {
  map(reply: HolidayPreferencesReply): HolidayPreferences {
    return {
      maxNumberOfPreference: reply.MaxNumberOfPreference ?? 0,
      preferences: (reply.Preferences ?? []).map((preference) => ({
        id: preference.Id,
        activePeriodId: preference.ActivePeriodId,
        startDate: preference.StartDate,
        endDate: preference.EndDate,
        daysOfDifference: preference.DaysDifference,
        confirmed: preference.Confirmed,
      })),
    };
  }
}
