import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  ApiService,
  MapperService,
  ShareRecordsUserMapper,
  ShareRecordsUserReply,
  environment,
} from '@app/core';
import { Observable, catchError, map, of } from 'rxjs';

/** Copies what the user has learnt in another company. */
@Injectable({ providedIn: 'root' })
export class ProfileService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getShareableRecords() {
    const url = this.api.learning(environment.sharingCompletedRecordsApiEndpoint);
    return this.http.get<ShareRecordsUserReply[]>(url).pipe(this.mapper.mapEach(ShareRecordsUserMapper));
  }

  /** Whether that has worked. */
  shareRecords(copyTrainingUrl: string): Observable<boolean> {
    const url = this.api.learning(cleanUrl(copyTrainingUrl));
    return this.http.post(url, {}, { responseType: 'text' }).pipe(
      map(() => true),
      catchError(() => of(false)),
    );
  }
}

/** The path below the service's own address. The one slash between them keeps it from naming another host. */
function cleanUrl(copyTrainingUrl: string): string {
  const path = copyTrainingUrl.replace(/^\/api/, '').replace(/\/$/, '');
  return path.replace(/^\/*/, '/');
}
