import { Routes } from '@angular/router';
import { AuthConstants, loginGuard } from '@app/core';
import {
  OidcAuthenticateComponent,
  OidcCallbackComponent,
  PasswordLoginComponent,
} from '@app/sign-in/components';

/** These pages are in the first bundle: whoever isn't signed in needs one of them at once. */
export const SIGN_IN_ROUTES: Routes = [
  { path: AuthConstants.LoginPath, component: PasswordLoginComponent, canActivate: [loginGuard] },
  { path: AuthConstants.SsoLoginPath, component: OidcAuthenticateComponent },
  { path: AuthConstants.SsoCallbackPath, component: OidcCallbackComponent },
];
