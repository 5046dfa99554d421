import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

/** Marks a navigation that leads back, in its `info`: the page then opens where the user had left it. */
export const GOING_BACK = 'back';

/** The address that the user came from, for back buttons where the browser's history isn't used. */
@Injectable({ providedIn: 'root' })
export class PreviousRouteService {
  private currentUrl: string;
  private previousUrl = '';

  constructor() {
    const router = inject(Router);
    this.currentUrl = router.url;
    router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        // The first header asks for this service while its own page is being opened.
        filter(({ urlAfterRedirects }) => urlAfterRedirects !== this.currentUrl),
        takeUntilDestroyed(),
      )
      .subscribe((event) => {
        this.previousUrl = this.currentUrl;
        this.currentUrl = event.urlAfterRedirects;
      });
  }

  getPreviousUrl(): string {
    return this.previousUrl;
  }
}
