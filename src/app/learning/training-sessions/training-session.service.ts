import { Injectable } from '@angular/core';
import { environment } from '@app/core';
import { TrainingSessionListService } from '@app/tiles';
import { Observable, map } from 'rxjs';
import { TrainingSessionMapper, TrainingSessionReply } from './training-session.mapper';
import { TrainingSessionDetails } from './training-session.models';

@Injectable({ providedIn: 'root' })
export class TrainingSessionService extends TrainingSessionListService {
  getTrainingSession(id: number): Observable<TrainingSessionDetails> {
    return this.http
      .get<TrainingSessionReply>(this.api.learning(environment.trainingSessionByIdApiEndpoint, id))
      .pipe(map(TrainingSessionMapper.mapRawDetails));
  }

  /** Takes a place, or one on the waiting list when there is no other. */
  book(id: number): Observable<unknown> {
    return this.http.patch(this.api.learning(environment.trainingSessionBookApiEndpoint, id), {});
  }

  /** An iCalendar file, as is the one for a booking. */
  addTrainingSessionToCalendar(id: number): Observable<Blob> {
    return this.getFile(environment.trainingSessionAddCalendarApiEndpoint, id);
  }

  addTrainingSessionBookingToCalendar(bookingId: number): Observable<Blob> {
    return this.getFile(environment.trainingSessionBookingAddCalendarApiEndpoint, bookingId);
  }

  private getFile(path: string, id: number): Observable<Blob> {
    return this.http.get(this.api.learning(path, id), { responseType: 'blob' });
  }
}
