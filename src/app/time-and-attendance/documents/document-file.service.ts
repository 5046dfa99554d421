import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable } from 'rxjs';

/** The part of `EmployeeDocumentsService` that a card needs, and so the only one that the home page fetches. */
@Injectable({ providedIn: 'root' })
export class DocumentFileService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  /** The address of a document's file. */
  downloadFile(id: number, type = 'per'): Observable<string> {
    const url = this.api.timeAndAttendance(environment.kivFileDownloadUrlFileApiEndpoint);
    const params = { id, type };
    return this.http.get(url, { params, responseType: 'text' });
  }
}
