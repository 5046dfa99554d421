import { HttpClient } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  BehaviorSubject,
  Observable,
  catchError,
  filter,
  forkJoin,
  from,
  fromEvent,
  map,
  of,
  switchMap,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import { AuthMethod } from '../auth/auth.models';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { OidcAuthService } from '../auth/oidc/oidc-auth.service';
import { backFromProvider } from '../auth/oidc/oidc-sign-in';
import { SessionService } from '../auth/session.service';
import { MapperService } from '../mapping/mapper.service';
import { ifRefused } from '../requests/if-refused';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import { ClientConfigurationService, ProductLabel } from './client-configuration.service';
import { Operator, OperatorType } from './configuration.models';
import { LearningOperatorMapper, LearningOperatorReply } from './learning-operator.mapper';
import { LocalKey, readLocalRecord } from './local-storage';
import { chooseActiveOperator, isTwin, mergeOperators } from './operator-list';
import { OsOperatorMapper, OsOperatorReply } from './os-operator.mapper';
import { SettingsService } from './settings.service';

/** The employers that the user works for, one at a time. */
@Injectable({ providedIn: 'root' })
export class OperatorService {
  private readonly api = inject(ApiService);
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly clientConfigurationService = inject(ClientConfigurationService);
  private readonly document = inject(DOCUMENT);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly oidcAuthService = inject(OidcAuthService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);

  private readonly operators = new BehaviorSubject(
    readLocalRecord<Operator[]>(LocalKey.AvailableOperators) ?? [],
  );
  readonly operators$ = this.operators.asObservable();

  constructor() {
    // Only other tabs cause these events.
    fromEvent<StorageEvent>(window, 'storage')
      .pipe(
        filter(({ key }) => key === LocalKey.AvailableOperators),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.followOtherTabs());
  }

  get lastOperatorType(): string {
    return localStorage.getItem(LocalKey.LastOperatorType) ?? 'NONE';
  }

  setLastOperatorType(type: OperatorType): void {
    localStorage.setItem(LocalKey.LastOperatorType, type);
  }

  storeOperators(operators: Operator[]): void {
    localStorage.setItem(LocalKey.AvailableOperators, JSON.stringify(operators));
  }

  clearOperators(): void {
    this.operators.next([]);
  }

  /** Never fails. Where a service doesn't answer, the list that there is stands in, or that of the other one. */
  getOperators(): Observable<Operator[]> {
    const { clientConfigurationService: client } = this;
    return forkJoin([this.requestPlatformOperators(), this.requestLearningOperators()]).pipe(
      switchMap((lists) => {
        const [platformOperators, learningOperators] = lists;
        if (lists.some((operators) => client.isStandIn(operators))) {
          return of(client.standIn(this.operators.value.length ? this.operators.value : lists.flat()));
        }
        return platformOperators.length && learningOperators.length
          ? this.settleOperators(platformOperators, learningOperators)
          : of(lists.flat());
      }),
      takeUntil(this.session.ended$),
      tap((operators) => {
        this.operators.next(operators);
        if (client.isStandIn(operators)) return;
        this.storeOperators(operators);
        // The user may have changed operator on another device.
        const active = findActive(operators);
        if (active) this.settingsService.setIsZunoOnly(active.type === OperatorType.ZUNO);
      }),
    );
  }

  /**
   * Tells the services that the user works for this operator now. Nothing is loaded anew here.
   * When the platform refuses, the user is told, and the operator comes back without being the `default`.
   */
  setActiveOperator(operator: Operator): Observable<Operator> {
    const activation =
      operator.type === OperatorType.OS
        ? this.activatePlatformOperator(operator)
        : this.activateLearningOperator(operator);
    return activation.pipe(takeUntil(this.session.ended$));
  }

  /**
   * The services answer for the operator that another tab has changed to, so nothing on this page fits any more. With
   * single sign-on each tab has an operator of its own.
   */
  private followOtherTabs(): void {
    if (this.authService.getAuthenticationMethod() === AuthMethod.Oauth2) return;
    const chosen = findActive(readLocalRecord<Operator[]>(LocalKey.AvailableOperators) ?? []);
    const current = findActive(this.operators.value);
    if (!chosen || !current || chosen.id === current.id) return;
    this.session.renew();
    this.document.defaultView?.location.reload();
  }

  /** What is loaded next has to be of one operator, so both services must know first which one that is. */
  private settleOperators(
    platformOperators: Operator[],
    learningOperators: Operator[],
  ): Observable<Operator[]> {
    const { operators, chosen } = chooseActiveOperator(
      mergeOperators(platformOperators, learningOperators),
      this.lastOperatorType,
    );
    localStorage.removeItem(LocalKey.IsZunoPending);
    if (chosen?.osId) this.authService.updateDefaultOperator(String(chosen.osId));
    const settled = chosen
      ? this.setActiveOperator(chosen)
      : this.settleLearningAccount(operators[0], learningOperators);
    return settled.pipe(
      catchError(() => of(null)), // the user has been told
      map(() => operators),
    );
  }

  /** The learning service would answer for the operator before, where it doesn't know of the active one. */
  private settleLearningAccount(active: Operator, learningOperators: Operator[]): Observable<unknown> {
    if (active.type === OperatorType.ZUNO) return of(null);
    const account = learningOperators.find((operator) => isTwin(operator, active));
    const isClosed = account ? account.isPending : learningOperators.some((operator) => operator.default);
    if (isClosed) this.settingsService.setIsZunoPending(true);
    if (isClosed || !account || account.default) return of(null);
    return this.tellLearningService(active).pipe(
      tap((isAccepted) => isAccepted || this.clientConfigurationService.reportFailure(ProductLabel.Zuno)),
    );
  }

  private activatePlatformOperator(operator: Operator): Observable<Operator> {
    return this.tellPlatform(operator).pipe(
      tap(() => {
        this.settingsService.setIsZunoOnly(false);
        this.setLastOperatorType(OperatorType.OS);
      }),
      switchMap(() => this.tellLearningService(operator)),
      switchMap(() => this.renewSignIn()),
      map(() => ({ ...operator, default: true })),
      catchError((error: unknown) => {
        this.settingsService.handleErrorNotify(error, 'common.error.load.set-active-operator');
        return of({ ...operator, default: false });
      }),
    );
  }

  private activateLearningOperator(operator: Operator): Observable<Operator> {
    const url = this.api.learning(environment.setActiveOperatorApiEndpoint, operator.id);
    return this.http.put<LearningOperatorReply | null>(url, { default: true }).pipe(
      this.mapper.map(LearningOperatorMapper),
      map((activeOperator) => ({ ...(activeOperator ?? operator), default: true })),
      tap(() => {
        this.settingsService.setIsZunoOnly(true);
        this.settingsService.setIsZunoPending(false);
        this.setLastOperatorType(OperatorType.ZUNO);
      }),
      catchError((error: unknown) => {
        this.settingsService.handleErrorNotify(error, 'common.error.load.set-active-operator');
        return throwError(() => error);
      }),
    );
  }

  private tellPlatform({ osId }: Operator): Observable<unknown> {
    const url = this.api.operatorPlatform(environment.putOrlevOSDefaultOperatorApiEndpoint, osId);
    return this.http.put(url, null);
  }

  /** It refuses when the user has no open learning account there, which switches the learning features off. */
  private tellLearningService({ osId }: Operator): Observable<boolean> {
    const url = this.api.learning(environment.setActiveOperatorByOSIdApiEndpoint);
    const form = new FormData();
    form.set('default', 'true');
    form.set('os_id', String(osId));
    return this.http.put(url, form).pipe(
      map(() => true),
      catchError(() => {
        this.settingsService.setIsZunoPending(true);
        return of(false);
      }),
    );
  }

  /**
   * The token names the operator. For a new one, single sign-on leaves the page, so that nothing follows unless the
   * user comes back to it as it was.
   */
  private renewSignIn(): Observable<unknown> {
    if (this.authService.getAuthenticationMethod() === AuthMethod.Oauth2) {
      return from(this.oidcAuthService.login()).pipe(
        switchMap(backFromProvider),
        catchError(() => of(null)), // the provider can't be reached: the old token has to do
      );
    }
    // The page starts anew after a switch. It would take the new token along, and the old one can't be renewed again.
    return this.authService.refreshToken().pipe(catchError(() => of(null)));
  }

  private requestPlatformOperators(): Observable<Operator[]> {
    if (!this.authService.isPlatformUser) return of([]);
    const url = this.api.operatorPlatform(environment.getOrvelOSActiveOperatorsApiEndpoint);
    return this.http
      .get<(OsOperatorReply | null)[]>(url)
      .pipe(
        this.mapper.mapArray(OsOperatorMapper),
        withoutGaps,
        ifRefused([]),
        this.clientConfigurationService.orStandIn<Operator[]>([]),
      );
  }

  private requestLearningOperators(): Observable<Operator[]> {
    const url = this.api.learning(environment.operatorsApiEndpoint);
    return this.http.get<(LearningOperatorReply | null)[]>(url).pipe(
      this.mapper.mapArray(LearningOperatorMapper),
      withoutGaps,
      ifRefused([]), // it doesn't know everybody
      this.clientConfigurationService.orStandIn<Operator[]>([]),
    );
  }
}

const findActive = (operators: Operator[]) => operators.find((operator) => operator.default);

const withoutGaps = map((operators: (Operator | null)[]) =>
  operators.filter((operator) => operator !== null),
);
