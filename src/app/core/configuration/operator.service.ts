import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  BehaviorSubject,
  Observable,
  OperatorFunction,
  catchError,
  finalize,
  forkJoin,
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
import { SessionService } from '../auth/session.service';
import { MapperService } from '../mapping/mapper.service';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import { Operator, OperatorType } from './configuration.models';
import { LearningOperatorReply, OsOperatorReply } from './configuration.replies';
import { LearningOperatorMapper } from './learning-operator.mapper';
import { LocalKey, keepLocalValues, readLocalRecord } from './local-storage';
import { chooseActiveOperator, mergeOperators } from './operator-list';
import { OsOperatorMapper } from './os-operator.mapper';
import { SettingsService } from './settings.service';

/** The employers that the user works for, one at a time. */
@Injectable({ providedIn: 'root' })
export class OperatorService {
  private readonly api = inject(ApiService);
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly oidcAuthService = inject(OidcAuthService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);

  private readonly operators = new BehaviorSubject(
    readLocalRecord<Operator[]>(LocalKey.AvailableOperators) ?? [],
  );
  readonly operators$ = this.operators.asObservable();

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

  /** Never fails: a service that doesn't answer has no operators. */
  getOperators(): Observable<Operator[]> {
    return forkJoin([this.requestPlatformOperators(), this.requestLearningOperators()]).pipe(
      takeUntil(this.session.ended$),
      map(([platformOperators, learningOperators]) =>
        platformOperators.length && learningOperators.length
          ? this.settleOperators(mergeOperators(platformOperators, learningOperators))
          : [...platformOperators, ...learningOperators],
      ),
      tap((operators) => {
        this.storeOperators(operators);
        this.operators.next(operators);
      }),
    );
  }

  /** Tells the services that the user works for this operator now. Nothing is loaded anew here. */
  setActiveOperator(operator: Operator): Observable<Operator> {
    return operator.type === OperatorType.OS
      ? this.activatePlatformOperator(operator)
      : this.activateLearningOperator(operator);
  }

  private settleOperators(merged: Operator[]): Operator[] {
    const { operators, chosen } = chooseActiveOperator(merged);
    localStorage.removeItem(LocalKey.IsZunoPending);
    if (chosen) {
      if (chosen.osId) this.authService.updateDefaultOperator(String(chosen.osId));
      this.setActiveOperator(chosen).subscribe({ error: () => undefined }); // the user has been told
    } else if (operators[0]?.type === OperatorType.OS && operators[0].isPending) {
      // Without an open account here, the learning service would answer for the operator before.
      this.settingsService.setIsZunoPending(true);
    }
    return operators;
  }

  private activatePlatformOperator(operator: Operator): Observable<Operator> {
    this.settingsService.setIsZunoOnly(false);
    this.setLastOperatorType(OperatorType.OS);
    return forkJoin([this.tellPlatform(operator), this.tellLearningService(operator)]).pipe(
      takeUntil(this.session.ended$),
      switchMap(([isAccepted]) => of(operator).pipe(finalize(() => this.renewSignIn(isAccepted)))),
    );
  }

  private activateLearningOperator(operator: Operator): Observable<Operator> {
    const takeBack = keepLocalValues([
      LocalKey.IsZunoOnly,
      LocalKey.IsZunoPending,
      LocalKey.LastOperatorType,
    ]);
    this.settingsService.setIsZunoOnly(true);
    this.settingsService.setIsZunoPending(false);
    this.setLastOperatorType(OperatorType.ZUNO);

    const path = environment.setActiveOperatorApiEndpoint.replace('{0}', String(operator.id));
    const url = this.api.getApiEndpoint() + path;
    return this.http.put<LearningOperatorReply | null>(url, { default: true }).pipe(
      this.mapper.map(LearningOperatorMapper),
      map((activeOperator) => activeOperator ?? operator),
      catchError((error: unknown) => {
        takeBack();
        this.settingsService.handleErrorNotify(error, 'common.error.load.set-active-operator');
        return throwError(() => error);
      }),
      takeUntil(this.session.ended$),
    );
  }

  /** Yields whether the platform has accepted it. */
  private tellPlatform({ osId }: Operator): Observable<boolean> {
    const path = environment.putOrlevOSDefaultOperatorApiEndpoint.replace('{operatorId}', String(osId));
    return this.http.put(this.api.getOSApiEndpoint() + path, null).pipe(
      map(() => true),
      catchError((error: unknown) => {
        this.settingsService.handleErrorNotify(error, 'common.error.load.set-active-operator');
        return of(false);
      }),
    );
  }

  /** It refuses when the user has no open learning account there, which switches the learning features off. */
  private tellLearningService({ osId }: Operator): Observable<unknown> {
    const form = new FormData();
    form.set('default', 'true');
    form.set('os_id', String(osId));
    return this.http
      .put(this.api.getApiEndpoint() + environment.setActiveOperatorByOSIdApiEndpoint, form)
      .pipe(
        catchError(() => {
          this.settingsService.setIsZunoPending(true);
          return of(null);
        }),
      );
  }

  /** The token names the operator. After a refusal single sign-on would only bring the old one back. */
  private renewSignIn(isAccepted: boolean): void {
    if (this.authService.getAuthenticationMethod() !== AuthMethod.Oauth2) {
      this.authService.refreshToken().subscribe({ error: () => undefined });
    } else if (isAccepted) {
      void this.oidcAuthService.login();
    }
  }

  private requestPlatformOperators(): Observable<Operator[]> {
    if (!this.authService.isPlatformUser) return of([]);
    const url = this.api.getOSApiEndpoint() + environment.getOrvelOSActiveOperatorsApiEndpoint;
    return this.http
      .get<(OsOperatorReply | null)[]>(url)
      .pipe(this.mapper.mapArray(OsOperatorMapper), orNone());
  }

  private requestLearningOperators(): Observable<Operator[]> {
    const url = this.api.getApiEndpoint() + environment.operatorsApiEndpoint;
    return this.http
      .get<(LearningOperatorReply | null)[]>(url)
      .pipe(this.mapper.mapArray(LearningOperatorMapper), orNone());
  }
}

const orNone = (): OperatorFunction<(Operator | null)[], Operator[]> => (operators$) =>
  operators$.pipe(
    map((operators) => operators.filter((operator) => operator !== null)),
    catchError(() => of([])),
  );
