import { HttpClient } from '@angular/common/http';
import { DOCUMENT, Injectable, InjectionToken, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterStateSnapshot } from '@angular/router';
import { loadAnewAtLast } from '@shared/load-anew';
import {
  BehaviorSubject,
  EMPTY,
  Observable,
  Subscription,
  defer,
  filter,
  first,
  fromEvent,
  map,
  switchMap,
  tap,
} from 'rxjs';
import { forgetOperator } from '../configuration/local-storage';
import { StorageService } from '../device/storage.service';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import { AuthConstants, AuthMethod, AuthTokenType, OsAccessConfig } from './auth.models';
import { OidcIssuer } from './oidc-config';
import { OidcAuthService } from './oidc/oidc-auth.service';
import { OidcContextService } from './oidc/oidc-issuer-resolver';
import { isOnCallbackPage } from './oidc/oidc-sign-in';
import { SessionService } from './session.service';
import { ZunoAuthenticationService } from './zuno-authentication.service';

/** For what must not know which service signs users in. */
export const AUTH_SERVICE_TOKEN = new InjectionToken<AuthService>('AUTH_SERVICE_TOKEN', {
  factory: () => inject(AuthService),
});

/** Who is signed in, how, and what they may do: the one place to ask, for both ways of signing in. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly api = inject(ApiService);
  private readonly document = inject(DOCUMENT);
  private readonly http = inject(HttpClient);
  private readonly oidcAuthService = inject(OidcAuthService);
  private readonly oidcContextService = inject(OidcContextService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly zunoAuthenticationService = inject(ZunoAuthenticationService);

  private readonly signedIn = new BehaviorSubject(false);
  private loadingOsConfig?: Subscription;

  readonly isAuthenticated = this.signedIn.asObservable();
  readonly osAccessSessionKey = 'osAccessConfig';
  /** What it takes to work with operators and their users on the platform. */
  readonly permissions = ['operator-applications:list', 'operator-user:view'];

  authMethod: AuthMethod | null = null;
  accessCode: string | null = null;
  osConfig: OsAccessConfig | null = null;

  get hasToken(): boolean {
    return this.signedIn.value;
  }

  /** Whether the user has a token that can't be renewed. */
  get isCustomToken(): boolean {
    return (
      this.hasToken && this.authMethod !== AuthMethod.Oauth2 && this.zunoAuthenticationService.isCustomToken
    );
  }

  /** The operator platform answers only those who signed in through it. */
  get isPlatformUser(): boolean {
    return (
      this.authMethod === AuthMethod.Oauth2 ||
      this.zunoAuthenticationService.authType === AuthTokenType.OrvelOS
    );
  }

  constructor() {
    const returns$ = fromEvent<PageTransitionEvent>(window, 'pageshow').pipe(
      filter((event) => event.persisted),
    );
    this.signedIn
      .pipe(
        first(Boolean),
        switchMap(() => returns$),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.hideFromOthers());
  }

  /** Takes up the sign-in that is stored on the device. */
  async init(): Promise<void> {
    this.authMethod = await this.storage.get(AuthConstants.AuthMethodStorageKey);
    this.accessCode = await this.storage.get(AuthConstants.AuthAccessCodeStorageKey);
    this.osConfig = await this.storage.get(this.osAccessSessionKey);
    await this.zunoAuthenticationService.init();
    // A password sign-in on the device is newer than what this tab holds, unless it has just come back from the provider.
    if (this.zunoAuthenticationService.token && !isOnCallbackPage()) this.oidcAuthService.forget();

    this.zunoAuthenticationService.hasToken.subscribe((hasToken) => {
      if (this.authMethod === AuthMethod.Oauth2) return;
      this.signedIn.next(hasToken && this.authMethod === AuthMethod.PasswordLogin);
    });
    this.oidcAuthService.authenticated.subscribe((isSignedIn) => {
      if (!isSignedIn || this.hasToken) return;
      // The stored method may be another tab's; the single-sign-on tokens are this one's own.
      this.authMethod = AuthMethod.Oauth2;
      this.signedIn.next(true);
    });
  }

  login(method: AuthMethod, user: string, password: string): Observable<void> {
    void this.setAuthMethod(method);
    return this.zunoAuthenticationService.login(user, password).pipe(
      map((accessCode) => {
        forgetOperator();
        this.accessCode = accessCode ?? null;
      }),
    );
  }

  async loginWithOS(): Promise<void> {
    this.oidcContextService.issuer = OidcIssuer.OrvelOS;
    await this.oidcAuthService.setup();
    forgetOperator(); // a switch of operator signs in too, but not from here
    await this.oidcAuthService.login();
  }

  getAuthenticationMethod(): AuthMethod | null {
    return this.authMethod;
  }

  /** Begins a new sign-in: nothing that belongs to an earlier one stays. */
  async setAuthMethod(method: AuthMethod): Promise<void> {
    this.session.renew();
    this.authMethod = method;
    if (method === AuthMethod.PasswordLogin) this.oidcAuthService.forget();
    await Promise.all([
      this.zunoAuthenticationService.removeAuthToken(),
      this.forgetAccess(),
      this.storage.set(AuthConstants.AuthMethodStorageKey, method),
    ]);
  }

  /** The value for the `Authorization` header; nothing when there is none. */
  getToken(): string | null {
    if (this.authMethod === AuthMethod.PasswordLogin) return this.zunoAuthenticationService.token || null;
    const token = this.authMethod && sessionStorage.getItem('access_token');
    return token ? `Bearer ${token}` : null;
  }

  /** Yields whether requests can go on with a new header. */
  refreshToken(): Observable<boolean> {
    return this.authMethod === AuthMethod.Oauth2
      ? defer(() => this.oidcAuthService.renew())
      : this.zunoAuthenticationService.refreshToken();
  }

  /** Opens the login page, which leads back to the refused address. */
  startAuthentication(state: Pick<RouterStateSnapshot, 'url'>): Promise<boolean> {
    void this.forgetMethod();
    return this.zunoAuthenticationService.startAuthentication(state);
  }

  /** Opens the login page and, after single sign-on, the provider's sign-out page. */
  logout(): void {
    const method = this.authMethod;
    this.session.renew();
    void this.forgetAccess();
    void this.forgetMethod();
    this.signedIn.next(false);
    if (!method) return;
    const tokens = this.oidcAuthService.forget();
    void this.zunoAuthenticationService.logout().finally(() => this.oidcAuthService.logout(tokens));
  }

  /** Whether what the device keeps is still this tab's user's. */
  ownsDevice(): Promise<boolean> {
    return this.zunoAuthenticationService.ownsDevice();
  }

  getAccessCode(): string {
    return this.accessCode ?? '';
  }

  obtainAccessCode(): Observable<string> {
    const url = this.api.learning(environment.accessCodeApiEndpoint);
    return this.http.get<{ access_code: string }>(url).pipe(
      map(({ access_code }) => access_code),
      tap((accessCode) => {
        this.accessCode = accessCode;
        void this.storage.set(AuthConstants.AuthAccessCodeStorageKey, accessCode);
      }),
    );
  }

  /** Yields nothing for a user whom the platform doesn't know. */
  getOSInformation(): Observable<OsAccessConfig> {
    if (!this.isPlatformUser) return EMPTY;
    const url = this.api.operatorPlatform(environment.getOrvelOSPermissionsApiEndpoint);
    return this.http.get<OsAccessConfig>(url).pipe(tap((osConfig) => this.setOsConfig(osConfig)));
  }

  /** False, too, while the user's record is still being loaded. */
  hasOsPermission(): boolean {
    if (!this.osConfig) {
      this.loadOsConfig();
      return false;
    }
    const { defaultOperatorId, permissions } = this.osConfig;
    const includesAll = (names?: string[]) => this.permissions.every((name) => names?.includes(name));
    if (includesAll(permissions?.internal) || !defaultOperatorId) return true;
    const operatorPermissions = permissions?.[defaultOperatorId];
    return !!permissions && (!operatorPermissions || includesAll(operatorPermissions));
  }

  updateDefaultOperator(defaultOperatorId: string): void {
    if (this.osConfig) this.setOsConfig({ ...this.osConfig, defaultOperatorId });
  }

  getOsInfo(): Promise<OsAccessConfig | null> {
    return this.storage.get(this.osAccessSessionKey);
  }

  /** A step back may bring this page as it was left, whoever has signed out or in or switched the operator since. */
  private async hideFromOthers(): Promise<void> {
    const isSignedIn = this.hasToken && this.getToken() && (await this.ownsDevice());
    const isSwitched = this.osConfig && namesOf(this.osConfig) !== namesOf(await this.getOsInfo());
    if (isSignedIn && !isSwitched) return;
    this.document.body.style.display = 'none';
    await loadAnewAtLast();
  }

  private loadOsConfig(): void {
    if (this.loadingOsConfig?.closed === false) return;
    this.loadingOsConfig = this.getOSInformation().subscribe({ error: () => undefined });
  }

  private setOsConfig(osConfig: OsAccessConfig): void {
    this.osConfig = osConfig;
    void this.storage.set(this.osAccessSessionKey, osConfig);
  }

  private async forgetMethod(): Promise<void> {
    this.authMethod = null;
    if (await this.ownsDevice()) await this.storage.remove(AuthConstants.AuthMethodStorageKey);
  }

  private async forgetAccess(): Promise<void> {
    this.accessCode = null;
    this.osConfig = null;
    await this.storage.remove(AuthConstants.AuthAccessCodeStorageKey);
    await this.storage.remove(this.osAccessSessionKey);
  }
}

/** The operator's number comes as a text from some services. */
const namesOf = (config: OsAccessConfig | null) => `${config?.userId} ${config?.defaultOperatorId}`;
