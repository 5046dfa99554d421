import { HttpClient, HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, READING_REQUEST, SessionService, environment } from '@app/core';
import {
  BehaviorSubject,
  Observable,
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  distinctUntilChanged,
  of,
  share,
  takeUntil,
  tap,
} from 'rxjs';
import { KivUserData, KivUserDataMapper, KivUserDataReply } from './kiv-user-data.mapper';

/** The app's client of the time-and-attendance service. */
@Injectable({ providedIn: 'root' })
export class KivStaffService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly session = inject(SessionService);

  /** The user's record at the active operator; null until it is loaded. */
  private readonly userData = new BehaviorSubject<KivUserData | null>(null);
  private readonly loadedUserData$ = defer(() => this.loadUserData()).pipe(share());

  /** The user's record, then every change of it: null when the session ends, and the next session's record. */
  readonly kivUserData$ = concat(
    defer(() => this.getUserData()),
    this.userData,
  ).pipe(distinctUntilChanged());

  constructor() {
    this.session.ended$.subscribe(() => this.userData.next(null));
  }

  /** One answer: the user's record, or null when it can't be had now. The next call then asks again. */
  getUserData(): Observable<KivUserData | null> {
    return defer(() => (this.userData.value ? of(this.userData.value) : this.loadedUserData$));
  }

  private loadUserData(): Observable<KivUserData | null> {
    const url = this.api.getKivApiEndpoint() + environment.kivStaffInfoUserDataApiEndpoint;
    const context = new HttpContext().set(READING_REQUEST, true);
    return this.http.post<KivUserDataReply>(url, null, { context }).pipe(
      this.mapper.map(KivUserDataMapper),
      takeUntil(this.session.ended$),
      tap((userData) => this.userData.next(userData)),
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }
}
