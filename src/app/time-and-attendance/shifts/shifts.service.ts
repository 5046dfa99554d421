import { Injectable, inject } from '@angular/core';
import { MapperService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { KivClient } from '../kiv.client';
import { StaffPermissions } from '../kiv-staff-types';
import {
  ShiftRequest,
  ShiftRequestBody,
  ShiftRequestMapper,
  ShiftRequestReply,
} from './shift-request.mapper';
import { ShiftMapper, ShiftRecord, ShiftReply } from './shift.mapper';

/** What employees see and say about their shifts. The plan itself comes from `KivStaffService`. */
@Injectable({ providedIn: 'root' })
export class ShiftsService {
  private readonly client = inject(KivClient);
  private readonly mapper = inject(MapperService);

  getActionsByEmployee(): Observable<StaffPermissions[]> {
    return this.client
      .get<StaffPermissions[] | null>(environment.kivStaffInfoActionsByEmployee)
      .pipe(map((permissions) => permissions ?? []));
  }

  /** The day is a text such as "Tue Mar 05 2024". */
  getColleaguesOnShift(date: string): Observable<ShiftRecord[]> {
    return this.client
      .get<ShiftReply[]>(environment.kivShiftStaffColleaguesOnShiftApiEndpoint, { date })
      .pipe(this.mapper.mapArray(ShiftMapper));
  }

  /** All that the employee has ever asked for. */
  getShiftRequest(): Observable<ShiftRequest[]> {
    const period = { dateFrom: '0000-01-01', dateTo: '9999-12-31' };
    return this.client
      .get<ShiftRequestReply[] | null>(environment.kivShiftStaffShiftRequestsApiEndpoint, period)
      .pipe(this.mapper.map(ShiftRequestMapper));
  }

  postShiftRequest(body: ShiftRequestBody): Observable<unknown> {
    return this.client.post(environment.kivShiftStaffNewShiftRequestApiEndpoint, body);
  }

  modifyShiftRequest(body: ShiftRequestBody): Observable<unknown> {
    return this.client.put(environment.kivShiftStaffModifyShiftRequestApiEndpoint, body);
  }

  /** The date is the request's `businessDate`. */
  deleteShiftPreference(date: string): Observable<unknown> {
    return this.client.delete(environment.kivShiftStaffRemoveShiftRequestApiEndpoint, { date });
  }

  /** Confirms that the employee has read these shifts. */
  setShiftReadingByEmployee(shiftIds: number[]): Observable<unknown> {
    return this.client.put(environment.shiftStaffShiftReading, shiftIds);
  }
}
