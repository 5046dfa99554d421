import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

interface BrowserHistory {
  currentEntry: { index: number };
  entries: () => { url: string }[];
}

/** Unknown to older iPhones, which have no way back of their own. */
function isEntryBefore(url: string): boolean {
  const { navigation } = globalThis as { navigation?: BrowserHistory };
  const entry = navigation?.entries()[navigation.currentEntry.index - 1];
  return entry?.url === location.origin + url;
}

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

  /** Leads back to an address. The phone's own way back must not lead to this page again afterwards. */
  async goBackTo(url: string): Promise<void> {
    if (isEntryBefore(url)) this.stepBack();
    else await this.router.navigateByUrl(url, { info: GOING_BACK });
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
