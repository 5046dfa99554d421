import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  ApiService,
  MapperService,
  ShareRecordsUserMapper,
  ShareRecordsUserReply,
  environment,
} from '@app/core';
import { Observable } from 'rxjs';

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

  shareRecords(copyTrainingUrl: string): Observable<unknown> {
    return this.http.post(this.api.learning(cleanUrl(copyTrainingUrl)), {}, { responseType: 'text' });
  }
}

/** The path below the service's own address. The one slash between them keeps it from naming another host. */
function cleanUrl(copyTrainingUrl: string): string {
  const path = copyTrainingUrl.replace(/^\/api/, '').replace(/\/$/, '');
  return path.replace(/^\/*/, '/');
}
