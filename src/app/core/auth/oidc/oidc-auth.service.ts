import { EnvironmentInjector, ErrorHandler, Injectable, InjectionToken, inject } from '@angular/core';
import { loadAnewAtLast } from '@shared/load-anew';
import {
  BehaviorSubject,
  EMPTY,
  Observable,
  ObservableInput,
  ReplaySubject,
  Subject,
  catchError,
  debounceTime,
  defer,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  from,
  map,
  merge,
  shareReplay,
  switchMap,
  timeout,
} from 'rxjs';
import { LocalKey } from '../../configuration/local-storage';
import { AuthConstants } from '../auth.models';
import type { OidcClient } from './oidc-client';
import {
  OidcLoginOptions,
  OidcTokens,
  TOKEN_KEYS,
  addressCarriesCode,
  backFromProvider,
} from './oidc-sign-in';

export interface OidcUser {
  id: string;
  username: string;
}

/** The client's events after which somebody else, or nobody, may be signed in. */
const CHANGES = ['session_terminated', 'session_error', 'token_refreshed', 'token_received'];

/** A provider that is known since the start of the app needs no time at all. */
const SIGN_OUT_TIMEOUT_MS = 5000;

/** Loads the signed-in user. */
export const OIDC_USER_RESOLVER = new InjectionToken<() => ObservableInput<OidcUser>>('OIDC_USER_RESOLVER', {
  factory: () => {
    const oidcAuthService = inject(OidcAuthService);
    return () => oidcAuthService.loadUserProfile();
  },
});

export abstract class AbstractAuthenticationService {
  abstract readonly authenticated: Observable<boolean>;
  abstract readonly user: Observable<OidcUser>;
}

/**
 * Single sign-on by OpenID Connect. The client library is big and most people sign in by password, so it is loaded
 * on the first call that needs it.
 */
@Injectable({ providedIn: 'root' })
export class OidcAuthService extends AbstractAuthenticationService {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(EnvironmentInjector);
  private client?: OidcClient;
  private runningSetup?: Promise<void>;
  private comingBack?: Promise<unknown>;

  /** Whether the set-up has finished. */
  readonly initialized$ = new BehaviorSubject(false);
  readonly authenticationChanged$ = new Subject<void>();
  readonly authenticated$ = new ReplaySubject<boolean>(1);
  readonly user$ = merge(
    this.authenticated$.pipe(distinctUntilChanged(), filter(Boolean)),
    this.authenticationChanged$,
  ).pipe(
    debounceTime(100),
    filter(() => this.hasValidAccessToken()),
    switchMap(() => this.resolveUser()),
    shareReplay(1),
  );

  override readonly authenticated = this.authenticated$.asObservable();
  override readonly user = this.user$;

  constructor() {
    super();
    merge(this.authenticationChanged$, this.initialized$.pipe(filter(Boolean)))
      .pipe(map(() => this.hasValidAccessToken()))
      .subscribe(this.authenticated$);
  }

  /** False until the set-up has looked at the tokens. */
  hasValidAccessToken(): boolean {
    return this.client?.hasValidAccessToken() ?? false;
  }

  /** Whether there is a sign-in to take up, so that the start has to wait for the set-up. */
  isExpected(): boolean {
    return addressCarriesCode() || TOKEN_KEYS.some((key) => sessionStorage.getItem(key));
  }

  /** Takes up a sign-in that the address or this tab holds. */
  setup(): Promise<void> {
    this.runningSetup ??= this.restore().finally(() => (this.runningSetup = undefined));
    return this.runningSetup;
  }

  /** Leaves the app for the provider's sign-in page. */
  async login(options: OidcLoginOptions = {}): Promise<void> {
    const client = await this.getClient();
    await client.login(options);
    this.comingBack = firstValueFrom(backFromProvider());
  }

  /** Leaves the app for the provider's sign-out page, or without a word from the provider for a new login page. */
  async logout(tokens = this.forget()): Promise<void> {
    if (!tokens.access_token && !tokens.refresh_token) return;
    const client = await this.getClient();
    // The assistant knows one user for as long as the page stands, and the next one may be here already.
    const end$ = from(client.end(tokens)).pipe(timeout(SIGN_OUT_TIMEOUT_MS));
    await firstValueFrom(end$).catch(() => loadAnewAtLast(`/${AuthConstants.LoginPath}`));
  }

  /**
   * Signs this tab out at once, without telling the provider. That may never hear of it, say when the device is offline
   * or the tab is closed: the next single sign-on has to ask for a password.
   */
  forget(): OidcTokens {
    this.client?.forget();
    const tokens: OidcTokens = {};
    for (const key of TOKEN_KEYS) {
      tokens[key] = sessionStorage.getItem(key) ?? undefined;
      sessionStorage.removeItem(key);
    }
    if (tokens.access_token || tokens.refresh_token) askForPassword();
    this.authenticationChanged$.next();
    return tokens;
  }

  async refresh(): Promise<void> {
    try {
      const client = await this.getClient();
      await client.refreshToken();
    } catch (error) {
      this.errorHandler.handleError(error);
      this.errorHandler.handleError('Unable to refresh token. Logging out...');
      await this.logout();
    }
  }

  /** Renews the tokens where the provider allows it; yields whether somebody is signed in then. */
  async renew(): Promise<boolean> {
    // A phone keeps this page below the provider's, which may void the old tokens as soon as it has new ones.
    await this.comingBack;
    const client = await this.getClient();
    return client.renew();
  }

  async loadUserProfile(): Promise<OidcUser> {
    const client = await this.getClient();
    const { info } = (await client.loadUserProfile()) as { info: { id: string; preferred_username: string } };
    return { id: info.id, username: info.preferred_username };
  }

  /** A failure costs this answer only: the next change asks again. */
  private resolveUser(): Observable<OidcUser> {
    return defer(() => this.injector.get(OIDC_USER_RESOLVER)()).pipe(
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        return EMPTY;
      }),
    );
  }

  private async restore(): Promise<void> {
    const client = await this.getClient();
    await client.restore();
    this.authenticationChanged$.next();
    this.initialized$.next(true);
  }

  private async getClient(): Promise<OidcClient> {
    // Asking for the loaded file again would take a moment, in which a renewal may end and another begin.
    if (this.client) return this.client;
    const { createOidcClient } = await import('./oidc-client');
    this.client ??= this.follow(createOidcClient(this.injector));
    return this.client;
  }

  private follow(client: OidcClient): OidcClient {
    const changes$ = client.events.pipe(filter(({ type }) => CHANGES.includes(type)));
    changes$.subscribe(() => this.authenticationChanged$.next());
    return client;
  }
}

function askForPassword(): void {
  try {
    localStorage.setItem(LocalKey.AsksForPassword, 'true');
  } catch {
    // A full device must not keep anybody signed in.
  }
}
