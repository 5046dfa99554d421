import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, SessionRecord, environment } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { Observable, catchError, map, of, switchMap, tap } from 'rxjs';
import { KivUserDataService } from '../user-data/kiv-user-data.service';
import { AboutModalType } from './about-modal-type';
import { LegalNotice, LegalNoticeMapper, LegalNoticeReply } from './legal-notice.mapper';

/** The legal texts of the time-and-attendance product, and the user's consent to them. */
@Injectable({ providedIn: 'root' })
export class AboutService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly userDataService = inject(KivUserDataService);
  private readonly mapper = inject(MapperService);
  private readonly modalService = inject(OrvelModalService);
  private readonly legalNotice = new SessionRecord(() => this.loadLegalNotice());

  /** Null when it can't be read now. */
  getLegalNotice(): Observable<LegalNotice | null> {
    return this.legalNotice.answer$;
  }

  /** Yields what the service replies, which may be nothing at all and then counts as true; false after a failure. */
  acceptLegalNotice(): Observable<unknown> {
    const url = this.api.timeAndAttendance(environment.acceptLegalNotice);
    return this.getLegalNotice().pipe(
      switchMap((notice) => {
        const { warningOrvelId, warningOperatorId } = notice ?? {};
        const params = { warningOrvelId: warningOrvelId ?? '', warningOperatorId: warningOperatorId ?? '' };
        return this.http.post<unknown>(url, null, { params });
      }),
      map((reply) => reply ?? true),
      tap((isAccepted) => isAccepted && this.userDataService.confirmLegalNotice()),
      catchError(() => of(false)),
    );
  }

  /** Shows one of the texts in a dialog. */
  open(content: string, type: AboutModalType): void {
    const component = import('./about-modal.component').then(
      ({ AboutModalComponent }) => AboutModalComponent,
    );
    this.modalService.open(component, { content, type }).overlay.addPanelClass('about-modal');
  }

  private loadLegalNotice(): Observable<LegalNotice> {
    const url = this.api.timeAndAttendance(environment.getLegalNotice);
    return this.http.get<LegalNoticeReply>(url).pipe(this.mapper.map(LegalNoticeMapper));
  }
}
