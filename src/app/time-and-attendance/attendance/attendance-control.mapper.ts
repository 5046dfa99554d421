/*
 * Turns a clock-in from the service's spelling, with capitals at the start of its keys, into the
 * app's model. The flat fields go through `toModel`, while breaks, their alerts and the jobs are
 * mapped level by level.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

interface ClockIn {
  unitId: number;
  unitName?: string;
  entryDate: string;
  exitDate?: string | null;
  expiration?: string | null;
  clockInId: number;
  parentId?: number | null;
  isRemote?: boolean;
}

interface Break {
  id: number;
  clockInId: number;
  breakId: number;
  breakInDate: string;
  breakOutDate?: string | null;
  breakInClientDate?: string | null;
  breakOutClientDate?: string | null;
  break?: string | null;
  unitId: number;
  /** In seconds, like every time here. */
  computableTime?: number | null;
  totalTime?: number | null;
  isBusinessDateExceeded?: boolean;
  customDate?: string | null;
  authorizedEmployeeId?: number | null;
  isAuthorized?: boolean | null;
  authorizationComment?: string | null;
}

export interface AttendanceAlert {
  id: number;
  message: string;
  limit?: number | null;
  value?: number | null;
  actived?: boolean;
  mandatory?: boolean;
}

export interface AttendanceJob {
  id: number;
  clockInId: number;
  jobId: number;
  jobInDate: string;
  jobOutDate?: string | null;
  job?: string | null;
  unitId: number;
  computableTime?: number | null;
  totalTime?: number | null;
}

export interface AttendanceBreak extends Break {
  alerts: AttendanceAlert[];
}

/** The time from one clock-in to the clock-out. */
export interface AttendanceControl extends ClockIn {
  breaks: AttendanceBreak[];
  jobs: AttendanceJob[];
}

/**
 * The lists stand apart from the flat fields because their entries are replies themselves. Both
 * may be missing or null, and so may the alerts of a break.
 */
export type AttendanceControlReply = ReplyOf<ClockIn> & {
  Breaks?: (ReplyOf<Break> & { Alerts?: ReplyOf<AttendanceAlert>[] | null })[] | null;
  Jobs?: ReplyOf<AttendanceJob>[] | null;
};

@Injectable({ providedIn: 'root' })
export class AttendanceControlMapper implements Mapper<AttendanceControlReply, AttendanceControl> {
  /**
   * The spread comes first so that the fields after it win. A `ParentId` of 0 becomes null, as a
   * missing one does. Missing lists become empty ones, so callers can loop without a check: a
   * break without `Alerts` gets `alerts: []`.
   */
  map(reply: AttendanceControlReply): AttendanceControl {
    return {
      ...toModel(reply),
      parentId: reply.ParentId || null,
      breaks: (reply.Breaks ?? []).map((each) => ({
        ...toModel(each),
        alerts: (each.Alerts ?? []).map(toModel),
      })),
      jobs: (reply.Jobs ?? []).map(toModel),
    };
  }
}
