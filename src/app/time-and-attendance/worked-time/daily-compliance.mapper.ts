import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

/** The times of one day, in seconds. */
export interface DailyCompliance {
  businessDay: string;
  contractedTime: number;
  accruedTime: number;
  deficiencyExcess: number;
  totalComputableNetTime: number;
}

@Injectable({ providedIn: 'root' })
export class DailyComplianceMapper implements Mapper<ReplyOf<DailyCompliance>, DailyCompliance> {
  map(reply: ReplyOf<DailyCompliance>): DailyCompliance {
    return toModel(reply);
  }
}
