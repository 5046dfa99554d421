import { inject } from '@angular/core';
import { NavigationError, RedirectCommand, Router } from '@angular/router';
import { AuthConstants, NO_MATCH, NotificationService } from '@app/core';
import { loadAnew, loadAnewAtLast } from '@shared/load-anew';
import { showStartFailure } from './page-loader';

/** Browsers don't ask again for code that they could not fetch until the app is loaded anew. */
let hasMissedPage = false;

/**
 * An old or mistyped address opens the start page, unless there is a page to stay on.
 * Whoever stays because a page could not be fetched is told: a tap without an effect looks like a broken app. The next
 * time the page is opened by loading its address, and the login page as soon as possible: the former user's page must
 * not stay.
 */
export function handleNavigationError({ error, url }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  const hasPage = error.code !== NO_MATCH;
  if (!router.navigated && !hasPage) return new RedirectCommand(router.createUrlTree(['']));
  if (router.navigated && hasPage) void openAtLast(url, inject(NotificationService));
  void showStartFailure();
  return undefined;
}

export async function openAtLast(url: string, notificationService: NotificationService): Promise<void> {
  const isLoginPage = url.startsWith(`/${AuthConstants.LoginPath}`);
  const isReplaced = await globalThis.replacePages?.();
  const hasOpened = (isReplaced || hasMissedPage || isLoginPage) && (await loadAnew(url));
  hasMissedPage = true;
  if (hasOpened) return;
  notificationService.showToast('error', 'common.error');
  if (isLoginPage) await loadAnewAtLast(url);
}
