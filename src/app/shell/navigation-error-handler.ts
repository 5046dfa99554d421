import { inject } from '@angular/core';
import { NavigationError, RedirectCommand, Router } from '@angular/router';
import { showStartFailure } from './page-loader';

/** The router's code for an address without a route. */
const NO_MATCH = 4002;

/** An old or mistyped address opens the start page, unless there is a page to stay on. */
export function handleNavigationError({ error }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  if (!router.navigated && error.code === NO_MATCH) return new RedirectCommand(router.createUrlTree(['']));
  showStartFailure();
  return undefined;
}
