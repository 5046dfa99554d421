import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';
import { Colleague, ColleagueMapper, ColleagueReply } from './colleague.mapper';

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

export type ShiftReply = ReplyOf<Omit<ShiftRecord, 'colleagues'>> & { Colleagues?: ColleagueReply[] | null };

@Injectable({ providedIn: 'root' })
export class ShiftMapper implements Mapper<ShiftReply, ShiftRecord> {
  private readonly colleagueMapper = inject(ColleagueMapper);

  map(reply: ShiftReply): ShiftRecord {
    return {
      ...toModel(reply),
      colleagues: (reply.Colleagues ?? []).map((colleague) => this.colleagueMapper.map(colleague)),
    };
  }
}
