import { AuthConstants } from '../auth.models';

export interface OidcLoginOptions {
  username?: string;
  /** An address of the app that opens after the sign-in. */
  redirectUrl?: string;
}

export const TOKEN_KEYS = ['access_token', 'refresh_token', 'id_token', 'id_token_claims_obj'] as const;

export type OidcTokens = Partial<Record<(typeof TOKEN_KEYS)[number], string>>;

/** Whether the provider has just sent the user back here. Only it knows what the sign-in has left in this tab. */
export function addressCarriesCode(): boolean {
  const query = new URLSearchParams(location.search);
  const nonce = sessionStorage.getItem('nonce');
  return query.has('code') && !!nonce && !!query.get('state')?.startsWith(nonce);
}

/** Whether this is the page that the provider sends users back to, with or without a code. */
export const isOnCallbackPage = () => location.pathname === `/${AuthConstants.SsoCallbackPath}`;
