import { inject } from '@angular/core';
import { CanActivateFn, CanMatchFn, Router } from '@angular/router';
import { delay, map } from 'rxjs';
import { InitializationService } from '../configuration/initialization.service';
import { NavigationLinks } from '../navigation/navigation-links';
import { AUTH_SERVICE_TOKEN } from './auth.service';

/** Sends a signed-out user to the login page, which leads back here, and one who owes an answer to the legal notice. */
export const authGuard: CanActivateFn = (_route, state) => {
  if (!inject(AUTH_SERVICE_TOKEN).hasToken) return openLoginPage(state.url);
  const legalNotice = NavigationLinks.KivLegalNotice.link;
  const isFree = state.url === legalNotice || !inject(InitializationService).awaitsLegalNotice();
  return isFree || inject(Router).parseUrl(legalNotice);
};

/** Asks before the page's code is fetched, so that a signed-out user needn't wait for it. */
export const authMatchGuard: CanMatchFn = (_route, segments, route) => {
  if (inject(AUTH_SERVICE_TOKEN).hasToken) return true;
  const address = inject(Router).createUrlTree(segments.map(String), { queryParams: route?.queryParams });
  return openLoginPage(String(address));
};

function openLoginPage(url: string): Promise<boolean> {
  void inject(InitializationService).clear();
  return inject(AUTH_SERVICE_TOKEN).startAuthentication({ url });
}

/** Sends a signed-in user from the login page to the start page. */
export const loginGuard: CanActivateFn = () => {
  const startPage = inject(Router).createUrlTree(['']);

  // The router takes the first value only: signing in later does not navigate from here.
  return inject(AUTH_SERVICE_TOKEN).isAuthenticated.pipe(
    delay(0), // the login page is made in a task of its own
    map((isAuthenticated) => (isAuthenticated ? startPage : true)),
  );
};
