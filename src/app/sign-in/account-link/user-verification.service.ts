import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ApiService, environment } from '@app/core';

@Injectable({ providedIn: 'root' })
export class UserVerificationService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  linkUserToLearner(hash: string): Observable<unknown> {
    return this.http.post(this.api.learning(environment.linkUserToLearner), { hash });
  }
}
