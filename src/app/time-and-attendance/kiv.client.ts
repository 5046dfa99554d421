import { HttpClient, HttpContext, HttpHeaders } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, READING_REQUEST } from '@app/core';
import { Observable } from 'rxjs';

type Parameters = Record<string, string | number | boolean>;

/** Whatever the service says to something new, it has arrived. */
const WRITING = { responseType: 'text' } as const;

/** Sends the requests to the time-and-attendance service. */
@Injectable({ providedIn: 'root' })
export class KivClient {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  get<Reply>(path: string, params?: Parameters): Observable<Reply> {
    return this.http.get<Reply>(this.api.timeAndAttendance(path), { params });
  }

  /** Asks by POST, which changes nothing here. */
  query<Reply>(path: string, body: object, headers?: HttpHeaders): Observable<Reply> {
    const context = new HttpContext().set(READING_REQUEST, true);
    return this.http.post<Reply>(this.api.timeAndAttendance(path), body, { context, headers });
  }

  post(path: string, body: object): Observable<unknown> {
    return this.http.post(this.api.timeAndAttendance(path), body, WRITING);
  }

  put(path: string, body: object): Observable<unknown> {
    return this.http.put(this.api.timeAndAttendance(path), body, WRITING);
  }

  delete(path: string, params: Parameters): Observable<unknown> {
    return this.http.delete(this.api.timeAndAttendance(path), { params, ...WRITING });
  }
}
