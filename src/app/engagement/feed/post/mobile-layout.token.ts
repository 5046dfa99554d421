import { InjectionToken, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PlatformService } from '@app/core';
import { fromEvent, map, startWith } from 'rxjs';

/** Whether the window is too narrow for the desktop layout: one answer for all the posts of a room. */
export const MOBILE_LAYOUT = new InjectionToken('Mobile layout', {
  providedIn: 'root',
  factory: () => {
    const platform = inject(PlatformService);
    const isMobile$ = fromEvent(window, 'resize').pipe(
      startWith(null),
      map(() => !platform.isDesktopSize()),
    );
    return toSignal(isMobile$, { requireSync: true });
  },
});
