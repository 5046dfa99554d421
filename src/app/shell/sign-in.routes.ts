import { Routes } from '@angular/router';
import { AuthConstants, loginGuard } from '@app/core';
import {
  OidcAuthenticateComponent,
  OidcCallbackComponent,
  PasswordLoginComponent,
} from '@app/sign-in/components';

/** For pages without the menus, even while somebody is signed in. */
export const FILLS_WINDOW = { fillsWindow: true };

/** These pages are in the first bundle: whoever isn't signed in needs one of them at once. */
export const SIGN_IN_ROUTES: Routes = [
  {
    path: AuthConstants.LoginPath,
    component: PasswordLoginComponent,
    canActivate: [loginGuard],
    runGuardsAndResolvers: 'always', // a sign-in may lead to this page itself
    data: FILLS_WINDOW,
  },
  { path: AuthConstants.SsoLoginPath, component: OidcAuthenticateComponent, data: FILLS_WINDOW },
  { path: AuthConstants.SsoCallbackPath, component: OidcCallbackComponent, data: FILLS_WINDOW },
];
