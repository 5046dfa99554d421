import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { LearningItemReply } from '@app/tiles';
import { Observable } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class ScheduleService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getSchedule(): Observable<LearningItemReply[]> {
    return this.http.get<LearningItemReply[]>(this.api.learning(environment.scheduleApiEndpoint));
  }
}
