import { Observable, first, fromEvent } from 'rxjs';
import { AuthConstants } from '../auth.models';

export interface OidcLoginOptions {
  username?: string;
  /** An address of the app that opens after the sign-in. */
  redirectUrl?: string;
}

export const TOKEN_KEYS = ['access_token', 'refresh_token', 'id_token', 'id_token_claims_obj'] as const;

export type OidcTokens = Partial<Record<(typeof TOKEN_KEYS)[number], string>>;

const query = () => new URLSearchParams(location.search);

/** Only the provider knows what the sign-in has left in this tab. */
function isAnswerForThisTab(): boolean {
  const nonce = sessionStorage.getItem('nonce');
  return !!nonce && !!query().get('state')?.startsWith(nonce);
}

/** Whether the provider has just sent the user back here. */
export const addressCarriesCode = () => query().has('code') && isAnswerForThisTab();

/** Whether the provider answers, with or without a code, a sign-in that has begun elsewhere. */
export const isAnswerForOthers = () => query().has('state') && !isAnswerForThisTab();

/**
 * The user has left the provider's pages without a new sign-in: by a step back, or on a phone by closing them. The event
 * that each page has when it opens is none of these, and says so.
 */
export const backFromProvider = (): Observable<Event> =>
  fromEvent<PageTransitionEvent>(window, 'pageshow').pipe(first(({ persisted }) => persisted !== false));

/** Whether this is the page that the provider sends users back to, with or without a code. */
export const isOnCallbackPage = () => location.pathname === `/${AuthConstants.SsoCallbackPath}`;
