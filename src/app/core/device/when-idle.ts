import { PendingTasks, Signal, inject, signal } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { first } from 'rxjs';

/** Lets the browser paint and answer before the work goes on: a slow phone is busy for a while with each step. */
export const pause = () => new Promise<void>((resolve) => setTimeout(resolve));

/** Waits until the page has been laid out and painted: what measures it then has nothing to wait for. */
export const painted = () => new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/**
 * Whether the component has been on the screen. What answers a tap is drawn alone first, then what stands in it: that
 * keeps a slow phone busy.
 */
export function hasBeenPainted(): Signal<boolean> {
  const isPainted = signal(false);
  inject(PendingTasks).run(async () => {
    await painted();
    isPainted.set(true);
  });
  return isPainted.asReadonly();
}

/** Runs work that nobody waits for once the browser has nothing better to do. A slow phone may never get that far. */
export function whenIdle(work: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work, { timeout: 2000 });
  else setTimeout(work, 500); // Safari
}

/** Runs work that must not hold up the page that the user waits for. */
export function afterFirstPage(router: Router, work: () => void): void {
  if (router.navigated) return whenIdle(work);
  router.events.pipe(first((event) => event instanceof NavigationEnd)).subscribe(() => whenIdle(work));
}
