import { Injectable, inject } from '@angular/core';
import { MapperService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { KivClient } from '../kiv.client';
import { ReplyOf } from '../reply-of';
import { HolidayPreferenceRequest } from './holiday-preference-request.mapper';
import {
  HolidayPreferences,
  HolidayPreferencesMapper,
  HolidayPreferencesReply,
} from './holiday-preferences.mapper';
import { HolidaysBalance, HolidaysBalanceMapper, HolidaysBalanceReply } from './holidays-balance.mapper';
import { HolidaysData, HolidaysDataMapper, HolidaysDataReply } from './holidays-data.mapper';
import { HolidaysFilter, toHolidaysRequest } from './holidays-filter';
import { NextHolidays, NextHolidaysMapper } from './next-holidays.mapper';

/** Tells that the employee has seen the answer to a request for holidays. */
export interface ConfirmedHolidayRequest {
  Id: number;
  ActivePeriodId: number;
  StartDate: string;
  EndDate: string;
  Confirmed: boolean;
}

/** The employee's holidays, and what they ask for. The periods come from `KivStaffService`. */
@Injectable({ providedIn: 'root' })
export class HolidaysService {
  private readonly client = inject(KivClient);
  private readonly mapper = inject(MapperService);

  getHolidaysData(filter: HolidaysFilter): Observable<HolidaysData> {
    return this.client
      .query<HolidaysDataReply>(environment.kivHolidaysStaffHolidaysData, toHolidaysRequest(filter))
      .pipe(this.mapper.map(HolidaysDataMapper));
  }

  getHolidaysBalance(filter: HolidaysFilter): Observable<HolidaysBalance | null> {
    const path = environment.kivHolidaysStaffHolidaysBalanceApiEndpoint;
    return this.client
      .query<HolidaysBalanceReply>(path, toHolidaysRequest(filter))
      .pipe(this.mapper.map(HolidaysBalanceMapper));
  }

  /** The requests for holidays that wait for an answer. */
  getHolidayPreferences(filter: HolidaysFilter): Observable<HolidayPreferences> {
    const path = environment.kivHolidaysStaffPreferencesDataApiEndpoint;
    return this.client
      .query<HolidayPreferencesReply>(path, toHolidaysRequest(filter))
      .pipe(this.mapper.map(HolidayPreferencesMapper));
  }

  getNextHolidays(): Observable<NextHolidays> {
    return this.client
      .get<ReplyOf<NextHolidays> | null>(environment.kivHolidaysStaffNextHolidaysApiEndpoint)
      .pipe(
        map((reply) => reply ?? {}),
        this.mapper.map(NextHolidaysMapper),
      );
  }

  createHolidayPreference(body: HolidayPreferenceRequest): Observable<unknown> {
    return this.client.post(environment.kivHolidaysStaffNewPreferenceApiEndpoint, body);
  }

  editHolidayPreference(body: HolidayPreferenceRequest): Observable<unknown> {
    return this.client.put(environment.kivHolidaysStaffModifyPreferenceApiEndpoint, body);
  }

  deleteHolidayPreference(id: number): Observable<unknown> {
    return this.client.delete(environment.kivHolidaysStaffRemovePreferenceApiEndpoint, { id });
  }

  modifyConfirmedHoliday(body: ConfirmedHolidayRequest): Observable<unknown> {
    return this.client.put(environment.putKivHolidaysStaffModifyConfirmedDataApiEndpoint, body);
  }
}
