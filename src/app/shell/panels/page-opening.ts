import { Signal, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { EventType, NavigationStart, Router } from '@angular/router';
import { ANSWER_TIMEOUT_MS, NotificationService, preloadPage } from '@app/core';
import { EMPTY, filter, map, share, switchMap, timer } from 'rxjs';
import { openAtLast } from '../navigation-error-handler';

/** Then all code is there, and the page that is left may ask whether to stay. */
const AFTER_FETCHING = [EventType.GuardsCheckStart, EventType.NavigationCancel, EventType.NavigationError];

/** Fetches the code of a page, and tells whether it is on its way. Browsers wait without end: the user is told instead. */
export function watchPageOpening(): Signal<boolean> {
  const router = inject(Router);
  const notificationService = inject(NotificationService);
  router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
    if (event instanceof NavigationStart) void preloadPage(event.url);
  });
  const isFetching$ = router.events.pipe(
    filter(({ type }) => [EventType.NavigationStart, ...AFTER_FETCHING].includes(type)),
    map(({ type }) => type === EventType.NavigationStart),
    share(),
  );
  isFetching$
    .pipe(
      switchMap((isFetching) => (isFetching ? timer(ANSWER_TIMEOUT_MS) : EMPTY)),
      takeUntilDestroyed(),
    )
    .subscribe(() => {
      const navigation = router.currentNavigation();
      if (!navigation) return;
      navigation.abort();
      void openAtLast(router.serializeUrl(navigation.extractedUrl), notificationService);
    });
  const isFetching = toSignal(isFetching$, { initialValue: false });
  // A step back that only closes a drawer may have ended before it is heard of here that it began.
  return computed(() => isFetching() && !!router.currentNavigation());
}
