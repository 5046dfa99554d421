import { HttpClient } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router, RouterStateSnapshot } from '@angular/router';
import { BehaviorSubject, Observable, defer, firstValueFrom, fromEvent, map, tap } from 'rxjs';
import { StorageService } from '../device/storage.service';
import { environment } from '../settings/environment';
import { AUTH_CONFIG_TOKEN } from './auth-config';
import { AuthConstants, AuthToken, AuthTokenType } from './auth.models';
import { SessionService } from './session.service';

/** Keeps the token of a password sign-in. */
@Injectable({ providedIn: 'root' })
export class ZunoAuthenticationService {
  private readonly document = inject(DOCUMENT);
  private readonly http = inject(HttpClient);
  private readonly identityServer = inject(AUTH_CONFIG_TOKEN).identityServer;
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  private readonly authToken = new BehaviorSubject<AuthToken | null>(null);
  private refresh?: Promise<boolean>;
  /** A full device keeps an older record. The newest then serves as long as the app is open. */
  private isKept = true;

  /** A record without a token signs nobody in. */
  readonly hasToken = this.authToken.pipe(map(() => this.token !== ''));

  get currentAuthToken(): AuthToken | null {
    return this.authToken.value;
  }

  /** The value for the `Authorization` header; empty when there is none. */
  get token(): string {
    const { access_token, token } = this.currentAuthToken ?? {};
    if (access_token) return `Bearer ${access_token}`;
    return token ? `Token ${token}` : '';
  }

  get authType(): AuthTokenType {
    if (!this.currentAuthToken) return AuthTokenType.None;
    return this.isCustomToken ? AuthTokenType.Zuno : AuthTokenType.OrvelOS;
  }

  /** A learning-service token can't be renewed. */
  get isCustomToken(): boolean {
    return !this.currentAuthToken?.access_token;
  }

  constructor() {
    // Only other tabs cause these events.
    fromEvent(window, 'storage')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.followOtherTabs().catch(() => undefined)); // then the page starts again
  }

  async init(): Promise<void> {
    this.authToken.next(await this.storage.get<AuthToken>(AuthConstants.AuthTokenStorageKey));
  }

  /** Yields the access code for learning content. */
  login(email: string, password: string): Observable<string | undefined> {
    return this.send(environment.loginEndpoint, { email, password }).pipe(
      tap((record) => void this.saveAuthToken(record)),
      map((record) => record.access_code),
    );
  }

  /**
   * Yields whether there is a new token. A refresh token works once, so one refresh serves everybody who asks
   * meanwhile, and it goes on when they leave.
   */
  refreshToken(): Observable<boolean> {
    return defer(() => {
      const refused = this.currentAuthToken;
      this.refresh ??= inTurn(() => this.renew(refused)).finally(() => (this.refresh = undefined));
      return this.refresh;
    });
  }

  /** False once another tab has signed out or in. */
  async ownsDevice(): Promise<boolean> {
    const current = this.currentAuthToken;
    const stored = await this.storage.get<AuthToken>(AuthConstants.AuthTokenStorageKey);
    return stored?.signedInAt === current?.signedInAt;
  }

  logout(): Promise<boolean> {
    return this.removeUserFromStorageAndNavigateToLogin();
  }

  startAuthentication(state: Pick<RouterStateSnapshot, 'url'>): Promise<boolean> {
    return this.removeUserFromStorageAndNavigateToLogin(state);
  }

  async removeAuthToken(): Promise<void> {
    this.refresh = undefined;
    if (!this.currentAuthToken) return; // what the device holds is another tab's
    this.authToken.next(null);
    await this.storage.remove(AuthConstants.AuthTokenStorageKey);
  }

  private async removeUserFromStorageAndNavigateToLogin(
    state?: Pick<RouterStateSnapshot, 'url'>,
  ): Promise<boolean> {
    await this.removeAuthToken();
    return this.router.navigate([`/${AuthConstants.LoginPath}`], {
      queryParams: state && { returnUrl: state.url },
    });
  }

  private async followOtherTabs(): Promise<void> {
    const current = this.currentAuthToken;
    const stored = await this.storage.get<AuthToken>(AuthConstants.AuthTokenStorageKey);
    if (!current || this.currentAuthToken !== current) return;
    if (stored?.signedInAt !== current.signedInAt) {
      this.session.renew();
      this.document.defaultView?.location.reload();
      throw new Error('Another tab has signed out or in: this one starts again as the device stands now.');
    }
    if (this.isKept && stored?.refresh_token !== current.refresh_token) this.authToken.next(stored);
  }

  private async renew(refused: AuthToken | null): Promise<boolean> {
    await this.followOtherTabs();
    const current = this.currentAuthToken;
    if (!current || current !== refused) return !!current; // renewed by another tab
    const { refresh_token = '' } = current;
    const reply = await firstValueFrom(this.send(environment.refreshTokenEndpoint, { refresh_token }));
    if (this.currentAuthToken !== current || !reply.refresh_token) return false;
    await this.saveAuthToken(reply);
    return true;
  }

  private send(path: string, fields: Record<string, string>): Observable<AuthToken> {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.set(name, value);
    return this.http.post<AuthToken>(this.identityServer.endpoint + path, form);
  }

  /** A refresh reply may lack the access code; the earlier one then stays in force. */
  private async saveAuthToken(reply: AuthToken): Promise<void> {
    const { access_code, signedInAt = Date.now() } = this.currentAuthToken ?? {};
    const record = { ...reply, access_code: reply.access_code ?? access_code, signedInAt };
    this.authToken.next(record);
    this.isKept = await Promise.all([
      this.storage.set(AuthConstants.AuthTokenStorageKey, record),
      reply.access_code && this.storage.set(AuthConstants.AuthAccessCodeStorageKey, reply.access_code),
    ]).then(
      () => true,
      () => false,
    );
  }
}

/** Tabs share tokens: they renew them one after the other. */
export async function inTurn<T>(work: () => Promise<T>): Promise<T> {
  // Some web views have no locks; they have no tabs either.
  const locks = navigator.locks as LockManager | undefined;
  return locks ? locks.request(AuthConstants.AuthTokenStorageKey, work) : work();
}
