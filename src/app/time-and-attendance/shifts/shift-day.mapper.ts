/*
 * Converts one day of the plan from the service's reply. The plain fields go through toModel,
 * while the nested worker and shifts are handed to the mappers for colleagues and shifts, so they
 * get their derived fields as well.
 */
import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { DayOffTypes } from '../kiv-staff-types';
import { ReplyOf, toModel } from '../reply-of';
import { Colleague, ColleagueReply, ShiftMapper, ShiftRecord, ShiftReply, toColleague } from './shift.mapper';

interface PlannedDay {
  businessDate: string;
  reviewDate?: string | null;
  incidenceId?: number | null;
  incidenceAbbr?: string | null;
  incidenceDescription?: string | null;
  incidenceStart?: string | null;
  incidenceEnd?: string | null;
  incidenceTypeId?: number | null;
  incidenceTypeAbbr?: string | null;
  incidenceTypeDescription?: string | null;
  incidenceTypeColor?: string | null;
  /** Missing or 0 on a day without a day off. */
  daysOffId?: DayOffTypes | null;
  daysOffColor?: string | null;
}

/** One day of the shift plan. */
export interface ShiftDay extends PlannedDay {
  worker?: Colleague;
  shifts: ShiftRecord[];
}

/**
 * The nested parts are typed by hand because each has a reply form of its own; both may be null or
 * missing.
 */
export type ShiftDayReply = ReplyOf<PlannedDay> & {
  Worker?: ColleagueReply | null;
  Shifts?: ShiftReply[] | null;
};

@Injectable({ providedIn: 'root' })
export class ShiftDayMapper implements Mapper<ShiftDayReply, ShiftDay> {
  private readonly shiftMapper = inject(ShiftMapper);

  /**
   * The spread comes first, so the converted worker and shifts win over anything of the same name
   * in it. A missing worker becomes undefined and missing shifts an empty list, so readers of a
   * day can loop over its shifts without a check.
   */
  map(reply: ShiftDayReply): ShiftDay {
    return {
      ...toModel(reply),
      worker: reply.Worker ? toColleague(reply.Worker) : undefined,
      shifts: (reply.Shifts ?? []).map((shift) => this.shiftMapper.map(shift)),
    };
  }
}
