import { ReplyOf } from '../reply-of';

/** The holiday period that a request is about. */
export interface HolidaysFilter {
  activePeriodId: number;
  unitId: number;
  startPeriod: Date;
  endPeriod: Date;
}

export function toHolidaysRequest(filter: HolidaysFilter): ReplyOf<HolidaysFilter> {
  return {
    ActivePeriodId: filter.activePeriodId,
    UnitId: filter.unitId,
    StartPeriod: filter.startPeriod,
    EndPeriod: filter.endPeriod,
  };
}
