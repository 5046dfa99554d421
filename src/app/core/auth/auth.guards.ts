import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { map } from 'rxjs';
import { InitializationService } from '../configuration/initialization.service';
import { NavigationLinks } from '../navigation/navigation-links';
import { AUTH_SERVICE_TOKEN } from './auth.service';

/** Sends a signed-out user to the login page, which leads back here, and one who owes an answer to the legal notice. */
export const authGuard: CanActivateFn = (_route, state) => {
  const authService = inject(AUTH_SERVICE_TOKEN);
  const initializationService = inject(InitializationService);
  if (!authService.hasToken) {
    void initializationService.clear();
    return authService.startAuthentication(state);
  }
  const legalNotice = NavigationLinks.KivLegalNotice.link;
  const isFree = state.url === legalNotice || !initializationService.awaitsLegalNotice();
  return isFree || inject(Router).parseUrl(legalNotice);
};

/** Sends a signed-in user from the login page to the start page. */
export const loginGuard: CanActivateFn = () => {
  const startPage = inject(Router).createUrlTree(['']);

  // The router takes the first value only: signing in later does not navigate from here.
  return inject(AUTH_SERVICE_TOKEN).isAuthenticated.pipe(
    map((isAuthenticated) => (isAuthenticated ? startPage : true)),
  );
};
