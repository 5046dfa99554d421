import { DOCUMENT, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, interval, merge } from 'rxjs';
import { isSameDay, startOfDay } from './days';

const MINUTE_MS = 60_000;

/** For what stays open for hours, or over midnight. A phone that wakes shows its page again, and the new time at once. */
@Injectable({ providedIn: 'root' })
export class PresentDayService {
  private readonly time = signal(new Date());
  /** To the minute. */
  readonly now = this.time.asReadonly();
  readonly today = computed(() => startOfDay(this.now()), { equal: isSameDay });

  constructor() {
    merge(fromEvent(inject(DOCUMENT), 'visibilitychange'), interval(MINUTE_MS))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.time.set(new Date()));
  }
}
