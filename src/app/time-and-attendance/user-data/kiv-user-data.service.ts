import { HttpClient, HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  ApiService,
  ClientConfigurationService,
  MapperService,
  ProductLabel,
  READING_REQUEST,
  SessionRecord,
  environment,
} from '@app/core';
import { Observable, tap } from 'rxjs';
import { ReplyOf } from '../reply-of';
import { KivUserData, KivUserDataMapper } from './kiv-user-data.mapper';

/** The user's staff record. The start of the app needs no more of the time-and-attendance service. */
@Injectable({ providedIn: 'root' })
export class KivUserDataService {
  private readonly api = inject(ApiService);
  private readonly clientConfigurationService = inject(ClientConfigurationService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly userData = new SessionRecord(() => this.loadUserData());

  /** The user's record at the active operator, and every change of it. Null while there is none. */
  readonly kivUserData$ = this.userData.changes$;

  /** The user's record once; null when it can't be loaded. */
  getUserData(): Observable<KivUserData | null> {
    return this.userData.answer$;
  }

  /** The record that is kept doesn't know yet what the user has just accepted. */
  confirmLegalNotice(): void {
    this.userData.update({ legalWarning: true });
  }

  private loadUserData(): Observable<KivUserData> {
    const url = this.api.timeAndAttendance(environment.kivStaffInfoUserDataApiEndpoint);
    const context = new HttpContext().set(READING_REQUEST, true);
    return this.http
      .post<ReplyOf<KivUserData>>(url, null, { context })
      .pipe(
        this.mapper.map(KivUserDataMapper),
        tap({ error: () => this.clientConfigurationService.reportFailure(ProductLabel.Kiv) }),
      );
  }
}
