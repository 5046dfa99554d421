import { Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationSkipped, Router } from '@angular/router';
import { filter, skip, switchMap, take } from 'rxjs';
import { PushNotificationService } from './push-notification.service';

/**
 * Changes each time that a notification has led to its screen. That may be the one that is open already, and even the
 * same address: the router then skips the way there.
 */
export function injectOpenedNotification(): Signal<unknown> {
  const { events } = inject(Router);
  const arrival$ = events.pipe(
    filter((event) => event instanceof NavigationEnd || event instanceof NavigationSkipped),
    take(1),
  );
  return toSignal(
    inject(PushNotificationService).forceCloseDrawer$.pipe(
      skip(1), // the first is an earlier notification's
      switchMap(() => arrival$),
    ),
  );
}
