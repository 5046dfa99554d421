import { EnvironmentInjector, Injectable, createEnvironmentInjector, inject } from '@angular/core';
import { Router } from '@angular/router';
import {
  OAuthLogger,
  OAuthService,
  OAuthStorage,
  OAuthSuccessEvent,
  ParsedIdToken,
  TokenResponse,
  provideOAuthClient,
} from 'angular-oauth2-oidc';
import { LocalKey } from '../../configuration/local-storage';
import { areCredentialsRefused } from '../../requests/are-credentials-refused';
import { SessionService } from '../session.service';
import { inTurn } from '../zuno-authentication.service';
import type { OidcIssuerSettings } from './oidc-configuration';
import { OidcIssuerResolver } from './oidc-issuer-resolver';
import { OidcLoginOptions, OidcTokens, TOKEN_KEYS, addressCarriesCode } from './oidc-sign-in';

/** Holds nothing and takes nothing. */
const NOWHERE: OAuthStorage = {
  getItem: () => null,
  setItem: () => undefined,
  removeItem: () => undefined,
};

/** What tabs with the same sign-in hand to one another. Only they have the same nonce. */
const SHARED_KEYS = ['nonce', ...TOKEN_KEYS, 'access_token_stored_at', 'expires_at'];

type SharedTokens = Record<string, string | null>;

/** Null after a sign-out. */
type Message = SharedTokens | typeof REQUEST | null;

const readTokens = (): SharedTokens =>
  Object.fromEntries(SHARED_KEYS.map((key) => [key, sessionStorage.getItem(key)]));

const nameTokens = ({ nonce, access_token_stored_at }: SharedTokens) => `${nonce} ${access_token_stored_at}`;

/** Whether another tab has renewed the tokens that this one holds. */
function areTokensOld(): boolean {
  const tokens = readTokens();
  const newest = localStorage.getItem(LocalKey.NewestTokens);
  return !!newest?.startsWith(`${tokens.nonce} `) && newest !== nameTokens(tokens);
}

/** Asks the other tabs for their tokens. */
const REQUEST = 'tokens';

/** How long a word from one tab to another takes, unless they are busy. */
const MESSAGE_MS = 100;
const MAX_REQUESTS = 50;

/** The client library and what the app makes of it. Only `OidcAuthService` loads this file, when it is needed. */
@Injectable()
export class OidcClient extends OAuthService {
  private readonly issuerResolver = inject(OidcIssuerResolver);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private settings?: OidcIssuerSettings;
  private connection?: Promise<unknown>;
  private refreshing?: Promise<unknown>;

  /** A tab that was copied from this one, or opened by it, holds the same tokens. */
  private readonly otherTabs = new BroadcastChannel('single-sign-on');

  /** Takes up the sign-in that the provider has just sent back, or the one that this tab still holds. */
  async restore(): Promise<void> {
    this.otherTabs.onmessage = ({ data }: MessageEvent<Message>) => this.follow(data);
    this.setStorage(sessionStorage);
    const isSentBack = addressCarriesCode();
    const connection = this.connect();
    // A token that still works needs no provider, whose answer may be long in coming.
    if (isSentBack || !this.hasValidAccessToken()) await connection;
    else connection.catch(() => undefined);
    // Without a code the library would only rewrite the address.
    if (isSentBack) {
      // The new sign-in takes the place of an earlier one, even when it fails or brings no refresh token.
      for (const key of ['access_token', 'refresh_token']) sessionStorage.removeItem(key);
      await this.tryLogin();
      if (this.hasValidAccessToken()) localStorage.removeItem(LocalKey.AsksForPassword);
    }
    if (!this.hasValidAccessToken() && this.getRefreshToken()) {
      await this.refreshToken().catch((failure: unknown) => {
        if (areCredentialsRefused(failure)) this.logOut(true); // nobody is signed in any more
      });
    }
    this.setupAutomaticSilentRefresh();
    this.navigateIfTargetUrlInState();
  }

  async login({ username, redirectUrl }: OidcLoginOptions): Promise<void> {
    await this.connect();
    this.setStorage(sessionStorage); // has to know the sign-in again when the provider sends the user back
    const asksForPassword = localStorage.getItem(LocalKey.AsksForPassword);
    this.initCodeFlow(redirectUrl, {
      ...(username && { login_hint: username }),
      ...(asksForPassword && { prompt: 'login' }),
    });
  }

  /** Renews the tokens if the provider allows it; yields whether somebody is signed in then. */
  async renew(): Promise<boolean> {
    if (this.getRefreshToken()) await this.refreshToken();
    return this.hasValidAccessToken();
  }

  override async loadUserProfile(): Promise<object> {
    await this.connect();
    return super.loadUserProfile();
  }

  /** A refresh token works once, so the library's timer and the app share one refresh. */
  override refreshToken(): Promise<TokenResponse> {
    this.refreshing ??= this.refreshForAllTabs(this.getRefreshToken()).finally(
      () => (this.refreshing = undefined),
    );
    return this.refreshing as Promise<TokenResponse>; // which nobody reads
  }

  /** The provider has issued the token this moment. A clock that disagrees is this device's. */
  override processIdToken(...token: Parameters<OAuthService['processIdToken']>): Promise<ParsedIdToken> {
    this.clockSkewInSec = Infinity;
    const processed = super.processIdToken(...token);
    this.clockSkewInSec = undefined;
    return processed;
  }

  /** A renewal that is still under way must not bring the tokens back. */
  forget(): void {
    this.stopAutomaticRefresh();
    this.setStorage(NOWHERE);
  }

  /** Has the provider void the tokens and end its own sign-in. */
  async end({ access_token, refresh_token, id_token }: OidcTokens): Promise<void> {
    this.otherTabs.postMessage(null);
    await this.connect();
    for (const token of [access_token, refresh_token]) if (token) this.revoke(token);
    this.logOut(id_token ? { id_token_hint: id_token } : {});
  }

  private async refreshForAllTabs(token: string): Promise<void> {
    await this.connect();
    await inTurn(async () => {
      // This tab may have been asleep, or not even open, when another one told of its renewal.
      for (let requests = 0; areTokensOld() && requests < MAX_REQUESTS; requests++) await this.tell(REQUEST);
      const current = this.getRefreshToken();
      if (!current || (current !== token && this.hasValidAccessToken())) return;
      await super.refreshToken();
      const tokens = readTokens();
      localStorage.setItem(LocalKey.NewestTokens, nameTokens(tokens));
      await this.tell(tokens); // before it is their turn
    });
  }

  private async tell(message: Message): Promise<void> {
    this.otherTabs.postMessage(message);
    await new Promise((resolve) => setTimeout(resolve, MESSAGE_MS));
  }

  private follow(message: Message): void {
    const own = readTokens();
    if (!own.access_token) return;
    if (message === REQUEST) {
      if (!areTokensOld()) void this.tell(own);
    } else if (!message) {
      this.logOut(true);
      this.session.renew();
      location.reload();
    } else if (nameTokens(message) === localStorage.getItem(LocalKey.NewestTokens) && areTokensOld()) {
      for (const [key, value] of Object.entries(message)) if (value) sessionStorage.setItem(key, value);
      this.eventsSubject.next(new OAuthSuccessEvent('token_received')); // starts the timer of the next renewal
    }
  }

  private revoke(token: string): void {
    if (!this.revocationEndpoint) return;
    const body = new URLSearchParams({ token, client_id: this.clientId! });
    // Goes on when the provider's page takes this one's place. Whatever the answer, the user is signed out.
    fetch(this.revocationEndpoint, { method: 'POST', body, keepalive: true }).catch(() => undefined);
  }

  /** Reads the provider's addresses once. */
  private async connect(): Promise<void> {
    const settings = this.issuerResolver.resolveConfiguration();
    if (settings !== this.settings) {
      this.settings = settings;
      this.connection = undefined;
      // By a clock that is some minutes fast an identity token is over at once, and would be renewed without end.
      this.configure({ ...settings, disableIdTokenTimer: true });
    }
    this.connection ??= this.loadDiscoveryDocument();
    await this.connection.catch((failure: unknown) => {
      this.connection = undefined;
      throw failure;
    });
  }

  private navigateIfTargetUrlInState(): void {
    const { state } = this;
    if (!state || state === 'undefined' || state === 'null') return;
    this.state = '';
    const target = state.startsWith('/') ? state : decode(state);
    if (!target) return;
    console.log(`OIDC State ${state} detected, navigating to: ${target}`);
    void this.router.navigateByUrl(target);
  }
}

function decode(state: string): string | null {
  try {
    return decodeURIComponent(state);
  } catch {
    return null;
  }
}

export function createOidcClient(parent: EnvironmentInjector): OidcClient {
  // The library hands whole token replies to its debug log; only the headline may reach the console.
  const logger = { ...console, debug: (headline: string) => console.debug(headline) };
  const providers = [provideOAuthClient(), { provide: OAuthLogger, useValue: logger }, OidcClient];
  return createEnvironmentInjector(providers, parent).get(OidcClient);
}
