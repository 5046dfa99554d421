import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, interval, merge } from 'rxjs';
import { isSameDay, startOfDay } from './days';

const MINUTE_MS = 60_000;

/** For what stays open over midnight. A phone that wakes in the morning shows its page again, and the new day at once. */
@Injectable({ providedIn: 'root' })
export class PresentDayService {
  private readonly day = signal(startOfDay(new Date()), { equal: isSameDay });
  readonly today = this.day.asReadonly();

  constructor() {
    merge(fromEvent(inject(DOCUMENT), 'visibilitychange'), interval(MINUTE_MS))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.day.set(startOfDay(new Date())));
  }
}
