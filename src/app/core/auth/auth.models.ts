/** How the current user signed in. */
export enum AuthMethod {
  PasswordLogin = 'password-login',
  Oauth2 = 'oauth2',
}

/** The kind of token that a password sign-in has brought. */
export enum AuthTokenType {
  /** Good for the learning service; it can't be renewed. */
  Zuno = 'ZUNO',
  /** Good for the whole operator platform. */
  OrvelOS = 'OS',
  None = 'NONE',
}

export const AuthConstants = {
  AuthTokenStorageKey: 'AUTH_TOKEN_STORAGE_KEY',
  AuthUserStorageKey: 'AUTH_USER_STORAGE_KEY',
  AuthMethodStorageKey: 'AUTH_METHOD_STORAGE_KEY',
  AuthAccessCodeStorageKey: 'AUTH_ACCESS_CODE_STORAGE_KEY',
  LoginPath: 'login',
  SsoLoginPath: 'oidc/authenticate',
  SsoCallbackPath: 'auth/callback',
  InvalidCredentialsServerError: 'invalid_username_or_password',
} as const;

/** The identity server's reply to a sign-in or a refresh, kept whole. */
export interface AuthToken {
  access_token?: string;
  token?: string;
  refresh_token?: string;
  /** Opens learning content outside the app. */
  access_code?: string;
  /** Ours: tells a renewed record of the same sign-in from that of another one. */
  signedInAt?: number;
}

/** What the user may do on the operator platform. */
export interface OsAccessConfig {
  defaultOperatorId?: string | number;
  userId: string | number;
  /** Names of permissions: the user's own under "internal", the others under the operator's identifier. */
  permissions?: Record<string, string[]>;
}
