import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

/** Marks a navigation that leads back, in its `info`: the page then opens where the user had left it. */
export const GOING_BACK = 'back';

/** Whether the navigation under way leads back, by the arrow of a phone or by the browser. */
export function isGoingBack(router: Router): boolean {
  const { trigger, extras } = router.currentNavigation() ?? {};
  return trigger === 'popstate' || extras?.info === GOING_BACK;
}

/** The way back: the browser's history, and the address that the user came from for back buttons that don't use it. */
@Injectable({ providedIn: 'root' })
export class PreviousRouteService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  /** The addresses that led here, with the current one at the end. */
  private way: string[];

  constructor() {
    const { router } = this;
    this.way = [router.url];
    router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        // The first header asks for this service while its own page is being opened.
        filter(({ urlAfterRedirects }) => urlAfterRedirects !== this.way.at(-1)),
        takeUntilDestroyed(),
      )
      .subscribe(({ urlAfterRedirects: url }) => {
        // Who goes back leaves the way, or the next step back would lead to the page that they have just left.
        if (isGoingBack(router)) this.way = this.way.slice(0, this.way.lastIndexOf(url));
        this.way.push(url);
      });
  }

  getPreviousUrl(): string {
    return this.way.at(-2) ?? '';
  }

  /**
   * One page, however often it is asked for until that page is there. A page that was opened in a tab of its own has no
   * history, and leads to the start page.
   */
  stepBack(): void {
    if (isGoingBack(this.router)) return;
    if (history.length > 1) this.location.back();
    else void this.router.navigateByUrl('');
  }
}
