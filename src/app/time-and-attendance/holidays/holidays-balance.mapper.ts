import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf } from '../reply-of';

/** How many days the employee has had, still has and has lost. */
export interface HolidaysBalance {
  initBalance: number;
  finalBalance: number;
  payed: number;
  accrued: number;
  scheduled: number;
  expired: number;
  showExpired: boolean;
}

type Incomplete<Reply> = { [Field in keyof Reply]?: Reply[Field] | null };

export type HolidaysBalanceReply = Incomplete<ReplyOf<HolidaysBalance>> | null;

@Injectable({ providedIn: 'root' })
export class HolidaysBalanceMapper implements Mapper<HolidaysBalanceReply, HolidaysBalance | null> {
  map(reply: HolidaysBalanceReply): HolidaysBalance | null {
    return (
      reply && {
        initBalance: reply.InitBalance ?? 0,
        finalBalance: reply.FinalBalance ?? 0,
        payed: reply.Payed ?? 0,
        accrued: reply.Accrued ?? 0,
        scheduled: reply.Scheduled ?? 0,
        expired: reply.Expired ?? 0,
        showExpired: reply.ShowExpired ?? false,
      }
    );
  }
}
