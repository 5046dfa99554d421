import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { map } from 'rxjs';
import { InitializationService } from '../configuration/initialization.service';
import { AUTH_SERVICE_TOKEN } from './auth.service';

/** Sends a signed-out user to the login page, which leads back here. */
export const authGuard: CanActivateFn = (_route, state) => {
  const authService = inject(AUTH_SERVICE_TOKEN);
  if (authService.hasToken) return true;
  void inject(InitializationService).clear();
  return authService.startAuthentication(state);
};

/** Sends a signed-in user from the login page to the start page. */
export const loginGuard: CanActivateFn = () => {
  const startPage = inject(Router).createUrlTree(['']);

  // The router takes the first value only: signing in later does not navigate from here.
  return inject(AUTH_SERVICE_TOKEN).isAuthenticated.pipe(
    map((isAuthenticated) => (isAuthenticated ? startPage : true)),
  );
};
