import type { AuthConfig } from 'angular-oauth2-oidc';
import { QzvConfiguration } from './qzv-configuration';

/** One provider, as the client library wants it described. */
export type OidcIssuerSettings = { id: string } & Pick<
  AuthConfig,
  | 'issuer'
  | 'clientId'
  | 'redirectUri'
  | 'redirectUriAsPostLogoutRedirectUriFallback'
  | 'responseType'
  | 'scope'
  | 'openUri'
  | 'showDebugInformation'
  | 'useSilentRefresh'
  | 'requestAccessToken'
>;

export interface OidcSettings {
  issuers: OidcIssuerSettings[];
  /** The base addresses that get the single-sign-on token. */
  securedResources: { origins: string[] };
  disableAutoSetup: boolean;
  unauthorizedUrl: string;
  unauthenticatedUrl: string;
}

export class OidcConfiguration extends QzvConfiguration<OidcSettings> {}

export class AuthorizationConfiguration extends QzvConfiguration<OidcSettings> {}
