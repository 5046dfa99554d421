import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { startOfDay } from '@app/core';

/** The day that all calendars of the app stand at. */
@Injectable({ providedIn: 'root' })
export class CalendarDateService {
  private readonly selectedDate = new BehaviorSubject(startOfDay(new Date()));
  readonly selectedDate$ = this.selectedDate.asObservable();

  setSelectedDate(date: Date): void {
    this.selectedDate.next(date);
  }
}
