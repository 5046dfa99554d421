/*
 * Converts shifts and the colleagues in them from the service's replies. ShiftMapper handles the
 * shift and passes each colleague to toColleague, which is exported so that the day mapper can use
 * it for the worker too.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

interface ColleagueRecord {
  id: number;
  name?: string | null;
  surname?: string | null;
  image?: string | null;
  shiftStart?: string | null;
  shiftEnd?: string | null;
}

/** Someone who works the same shift. The operator may keep the names to itself. */
export interface Colleague extends ColleagueRecord {
  fullName: string;
  hasName: boolean;
  initials: string;
}

export type ColleagueReply = ReplyOf<ColleagueRecord>;

export interface ShiftRecord {
  id: number;
  startDate: string;
  endDate?: string | null;
  unitId?: number;
  unitDescription?: string;
  unitLocalization?: string | null;
  jobId?: number;
  jobAbbr?: string;
  jobColor?: string;
  shiftReviewedDate?: string | null;
  colleagues: Colleague[];
  /** Missing until the employee has confirmed to have read the shift. */
  shiftReadingConfirmationDate?: string | null;
  shiftManualReadingConfirmation?: boolean | null;
}

/**
 * Colleagues are left out of the general conversion type because they need toColleague for their
 * derived fields.
 */
export type ShiftReply = ReplyOf<Omit<ShiftRecord, 'colleagues'>> & { Colleagues?: ColleagueReply[] | null };

@Injectable({ providedIn: 'root' })
export class ShiftMapper implements Mapper<ShiftReply, ShiftRecord> {
  /**
   * Null or missing colleagues become an empty list, so code such as listColleagues can flatten
   * them without a check.
   */
  map(reply: ShiftReply): ShiftRecord {
    return {
      ...toModel(reply),
      colleagues: (reply.Colleagues ?? []).map(toColleague),
    };
  }
}

export function toColleague(reply: ColleagueReply): Colleague {
  const { Name: name, Surname: surname } = reply;
  // An empty text counts as missing, like null. "Ana" and "Lopez" give "Ana Lopez" and "AL"; "Ana"
  // alone gives an empty full name and "A".
  const hasName = !!name && !!surname;
  return {
    ...toModel(reply),
    fullName: hasName ? `${name} ${surname}` : '',
    hasName,
    initials: (name?.charAt(0) ?? '') + (surname?.charAt(0) ?? ''),
  };
}
