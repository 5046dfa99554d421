import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { filter } from 'rxjs';

/**
 * While something covers the page, the browser's or the phone's step back is for that, and the page stays. Where several
 * things do, it is for the one on top: what lies below is inert.
 */
export function onStepBack(goBack: () => void, coversPage = () => true): void {
  const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
  const router = inject(Router);
  router.events
    .pipe(
      filter((event) => event instanceof NavigationStart && event.navigationTrigger === 'popstate'),
      filter(() => !host.closest('[inert]') && coversPage()),
      takeUntilDestroyed(),
    )
    .subscribe(() => {
      router.currentNavigation()?.abort();
      goBack();
    });
}
