import { formatDate } from '@angular/common';
import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';

/** A payroll period. */
export interface WorkedTimePeriod {
  id: number;
  /** "01/03/2024 - 31/03/2024", in every language. */
  periodLabel: string;
}

export interface WorkedTimePeriodReply {
  Id: number;
  StartDate: string;
  EndDate: string;
}

@Injectable({ providedIn: 'root' })
export class WorkedTimePeriodMapper implements Mapper<WorkedTimePeriodReply, WorkedTimePeriod> {
  map({ Id, StartDate, EndDate }: WorkedTimePeriodReply): WorkedTimePeriod {
    const days = [StartDate, EndDate].map((day) => formatDate(readDate(day)!, 'dd/MM/yyyy', 'en'));
    return { id: Id, periodLabel: days.join(' - ') };
  }
}
