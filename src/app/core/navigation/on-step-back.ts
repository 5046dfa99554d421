import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter } from 'rxjs';

interface Cover {
  host: HTMLElement;
  coversPage: () => boolean;
  goBack: () => void;
}

/** What may cover the page, the newest last. */
@Injectable({ providedIn: 'root' })
class StepBackService {
  readonly covers = new Set<Cover>();

  constructor() {
    const router = inject(Router);
    router.events
      .pipe(filter((event) => event instanceof NavigationStart && event.navigationTrigger === 'popstate'))
      .subscribe(() => {
        const top = [...this.covers].findLast(
          ({ host, coversPage }) => !host.closest('[inert]') && coversPage(),
        );
        if (!top) return;
        router.currentNavigation()?.abort();
        top.goBack();
      });
  }
}

/**
 * While something covers the page, the browser's or the phone's step back is for that, and the page stays. Where several
 * things do, it is for the one on top: what lies below is inert, or was there before.
 */
export function onStepBack(goBack: () => void, coversPage = () => true): void {
  const { covers } = inject(StepBackService);
  const cover = { host: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, coversPage, goBack };
  covers.add(cover);
  inject(DestroyRef).onDestroy(() => covers.delete(cover));
}
