import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Observable, filter, first, fromEvent, map, merge, of, pairwise, skip, switchMap } from 'rxjs';
import { isSameDay } from './days';
import { PresentDayService } from './present-day.service';

const A_WHILE_MS = 10 * 60_000;

/** Tells whenever what a page shows may no longer hold: on a new day, and when it was out of sight for a while. */
export function whenOutdated(): Observable<unknown> {
  const document = inject(DOCUMENT);
  const newDays$ = toObservable(inject(PresentDayService).today).pipe(skip(1));
  const returns$ = fromEvent(document, 'visibilitychange').pipe(
    map(() => new Date()),
    pairwise(),
    filter(([left, back]) => !document.hidden && isSameDay(left, back) && +back - +left >= A_WHILE_MS),
  );
  return merge(newDays$, returns$).pipe(
    // A phone that has just woken may have no connection yet, and a failure would cost the page what it shows.
    switchMap(() => (navigator.onLine ? of(null) : fromEvent(window, 'online').pipe(first()))),
    takeUntilDestroyed(),
  );
}
