import { Routes } from '@angular/router';
import { AuthConstants, loginGuard } from '@app/core';
import { PasswordLoginComponent } from './password-login/password-login.component';
import { OidcAuthenticateComponent } from './single-sign-on/oidc-authenticate.component';
import { OidcCallbackComponent } from './single-sign-on/oidc-callback.component';

/** For pages without the menus, even while somebody is signed in. */
const FILLS_WINDOW = { fillsWindow: true };

export const signInRoutes: Routes = [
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
