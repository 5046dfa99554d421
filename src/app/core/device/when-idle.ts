import { NavigationEnd, Router } from '@angular/router';
import { first } from 'rxjs';

/** Lets the browser paint and answer before the work goes on: a slow phone is busy for a while with each step. */
export const pause = () => new Promise<void>((resolve) => setTimeout(resolve));

/** Runs work that nobody waits for once the browser has nothing better to do. */
export function whenIdle(work: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work);
  else setTimeout(work, 500); // Safari
}

/** Runs work that must not hold up the page that the user waits for. */
export function afterFirstPage(router: Router, work: () => void): void {
  if (router.navigated) return whenIdle(work);
  router.events.pipe(first((event) => event instanceof NavigationEnd)).subscribe(() => whenIdle(work));
}
