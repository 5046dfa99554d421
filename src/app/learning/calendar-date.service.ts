import { Injectable } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';
import { startOfDay } from '@app/core';

export enum CalendarViewType {
  day = 'day',
  week = 'week',
  month = 'month',
}

/** The day that all calendars of the app stand at, and how much round it they show. */
@Injectable({ providedIn: 'root' })
export class CalendarDateService {
  private readonly selectedDate = new BehaviorSubject(startOfDay(new Date()));
  readonly selectedDate$ = this.selectedDate.asObservable();

  private readonly selectedViewType = new Subject<CalendarViewType>();
  /** Only changes: a calendar that opens later begins with a view of its own. */
  readonly selectedViewType$ = this.selectedViewType.asObservable();

  setSelectedDate(date: Date): void {
    this.selectedDate.next(date);
  }

  setViewType(viewType: CalendarViewType): void {
    this.selectedViewType.next(viewType);
  }
}
