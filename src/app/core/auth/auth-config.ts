import { InjectionToken } from '@angular/core';
import { environment } from '../settings/environment';
import { AuthMethod } from './auth.models';

/** Where a password sign-in goes. */
export interface AuthConfig {
  type: AuthMethod.PasswordLogin;
  identityServer: {
    endpoint: string;
    clientId: string;
    clientSecret: string;
    /** A full address. */
    resetPasswordEndpoint: string;
  };
}

export const AUTH_CONFIG_TOKEN = new InjectionToken<AuthConfig>('AUTH_CONFIG_TOKEN', {
  factory: () => ({
    type: AuthMethod.PasswordLogin,
    identityServer: {
      endpoint: environment.identityServerEndpoint,
      clientId: environment.identityServerClientId,
      clientSecret: environment.identityServerClientSecret,
      resetPasswordEndpoint: environment.resetPasswordEndpoint,
    },
  }),
});
