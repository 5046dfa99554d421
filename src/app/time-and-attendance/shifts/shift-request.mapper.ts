import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { RequestStatus } from '../kiv-staff-types';
import { ReplyOf, toModel } from '../reply-of';

/** How the employee would like to work on a day. */
export interface ShiftRequest {
  employeeId?: number;
  /** The service's own text: it is the key of the request. */
  businessDate: string;
  /** A `WorkType`, with its times behind it. */
  typeOfRequest?: string | null;
  shiftRequestDate?: string;
  reasonRequest?: string | null;
  state: RequestStatus;
  isScheduledShifts?: boolean;
  isNew?: boolean;
}

export type ShiftRequestReply = ReplyOf<ShiftRequest>;

/** A request on its way to the service. */
export type ShiftRequestBody = Required<Omit<ShiftRequestReply, 'EmployeeId' | 'ShiftRequestDate'>> & {
  EmployeeId?: number;
  ShiftRequestDate: Date;
};

@Injectable({ providedIn: 'root' })
export class ShiftRequestMapper implements Mapper<readonly ShiftRequestReply[] | null, ShiftRequest[]> {
  map(replies: readonly ShiftRequestReply[] | null): ShiftRequest[] {
    return (replies ?? []).map(toModel);
  }
}
