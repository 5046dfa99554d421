/*
 * Hands the reply to `toModel` as a whole: an absence has only flat fields, with no lists that
 * would have to be mapped one by one.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { AbsenceTypes } from '../kiv-staff-types';
import { ReplyOf, toModel } from '../reply-of';

export interface AbsenceRecord {
  startDate: string;
  /** Missing while nobody knows it. */
  endDate?: string | null;
  absenceTypeId: AbsenceTypes | number;
  /** The type's name. */
  absenceType?: string | null;
}

@Injectable({ providedIn: 'root' })
export class AbsenceMapper implements Mapper<ReplyOf<AbsenceRecord>, AbsenceRecord> {
  map(reply: ReplyOf<AbsenceRecord>): AbsenceRecord {
    return toModel(reply);
  }
}
