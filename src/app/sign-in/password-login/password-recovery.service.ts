import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { AUTH_CONFIG_TOKEN } from '@app/core';

@Injectable({ providedIn: 'root' })
export class PasswordRecoveryService {
  private readonly http = inject(HttpClient);
  private readonly identityServer = inject(AUTH_CONFIG_TOKEN).identityServer;

  /** Has a mail sent that leads to a new password. */
  recovery(email: string): Observable<true> {
    return this.http.post(this.identityServer.resetPasswordEndpoint, { email }).pipe(map(() => true));
  }
}
