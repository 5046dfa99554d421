/*
 * Fetches the completed learning as one list that mixes two shapes of reply, which the caller has
 * to tell apart.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { CompletedLearningItemReply, LearningItemReply } from '@app/tiles';
import { Observable } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class CompletedLearningService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getCompletedLearning(): Observable<(CompletedLearningItemReply | LearningItemReply)[]> {
    // The request is sent on subscription, and again for each further one. Failures reach the
    // subscriber unhandled.
    return this.http.get<(CompletedLearningItemReply | LearningItemReply)[]>(
      this.api.learning(environment.completedLearningApiEndpoint),
    );
  }
}
