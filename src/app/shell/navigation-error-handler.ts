import { inject } from '@angular/core';
import { NavigationError, RedirectCommand, Router } from '@angular/router';
import { NotificationService } from '@app/core';
import { showStartFailure } from './page-loader';

/** The router's code for an address without a route. */
const NO_MATCH = 4002;

/**
 * An old or mistyped address opens the start page, unless there is a page to stay on.
 * Whoever stays because a page could not be fetched is told: a tap without an effect looks like a broken app.
 */
export function handleNavigationError({ error }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  const hasPage = error.code !== NO_MATCH;
  if (!router.navigated && !hasPage) return new RedirectCommand(router.createUrlTree(['']));
  if (router.navigated && hasPage) inject(NotificationService).showToast('error', 'common.error');
  showStartFailure();
  return undefined;
}
