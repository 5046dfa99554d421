import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

const TOTALS = [
  'TotalWorkedTime',
  'TotalContractedTime',
  'TotalAccruedTime',
  'TotalExceedDefectTime',
] as const;

/** One of the totals, in seconds. */
export type TotalTimeReply = Partial<Record<(typeof TOTALS)[number], number | null>>;

/** Null where the service knows of no such time. */
@Injectable({ providedIn: 'root' })
export class TotalTimeMapper implements Mapper<TotalTimeReply, number | null> {
  map(reply: TotalTimeReply): number | null {
    const total = TOTALS.find((name) => name in reply);
    return total ? reply[total]! : 0;
  }
}
