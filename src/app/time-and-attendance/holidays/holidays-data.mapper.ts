import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';

/** The days of a holiday period, by what has become of them. */
export interface HolidaysData {
  enjoyedHolidays: Date[];
  pendingHolidays: Date[];
  preferenceHolidays: Date[];
  scheduledHolidays: Date[];
}

export interface HolidaysDataReply {
  EnjoyedHolidays: string[];
  PendingHolidays: string[];
  PreferenceHolidays: string[];
  ScheduledHolidays: string[];
}

@Injectable({ providedIn: 'root' })
export class HolidaysDataMapper implements Mapper<HolidaysDataReply, HolidaysData> {
  map(reply: HolidaysDataReply): HolidaysData {
    return {
      enjoyedHolidays: readDays(reply.EnjoyedHolidays),
      pendingHolidays: readDays(reply.PendingHolidays),
      preferenceHolidays: readDays(reply.PreferenceHolidays),
      scheduledHolidays: readDays(reply.ScheduledHolidays),
    };
  }
}

const readDays = (days: string[]) => days.flatMap((day) => readDate(day) ?? []);
