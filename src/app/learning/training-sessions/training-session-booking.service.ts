import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { TrainingSessionBookingReply, TrainingSessionMapper } from './training-session.mapper';
import { TrainingSessionBookingDetails } from './training-session.models';

/** The user's bookings of training sessions, and invitations to them. */
@Injectable({ providedIn: 'root' })
export class TrainingSessionBookingService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getTrainingSessionBooking(id: number): Observable<TrainingSessionBookingDetails> {
    return this.http
      .get<TrainingSessionBookingReply>(
        this.api.learning(environment.trainingSessionBookingByIdApiEndpoint, id),
      )
      .pipe(map(TrainingSessionMapper.mapBookingRawDetails));
  }

  hasPlace(id: number): Observable<boolean> {
    return this.getTrainingSessionBooking(id).pipe(
      map(({ isConfirmed, isReserved }) => isConfirmed || isReserved),
    );
  }

  /** The text for what has become of an invitation; none while it waits for an answer. */
  describeAnswer(id: number): Observable<string | undefined> {
    return this.getTrainingSessionBooking(id).pipe(
      map(({ isConfirmed, isInvited, isReserved }) => {
        if (isInvited) return undefined;
        return isConfirmed || isReserved ? 'training-session.already-booked' : 'common.no-longer-available';
      }),
    );
  }

  isGivenUp(id: number): Observable<boolean> {
    return this.getTrainingSessionBooking(id).pipe(
      map(({ isConfirmed, isInvited, isReserved }) => !isConfirmed && !isInvited && !isReserved),
    );
  }

  acceptTrainingSessionBooking(id: number): Observable<unknown> {
    return this.http.patch(this.api.learning(environment.trainingSessionBookingAcceptApiEndpoint, id), null);
  }

  cancelTrainingSessionBooking(id: number): Observable<unknown> {
    return this.http.patch(this.api.learning(environment.trainingSessionBookingCancelApiEndpoint, id), null);
  }

  declineTrainingSessionBooking(id: number, reason: string): Observable<unknown> {
    return this.http.patch(this.api.learning(environment.trainingSessionBookingDeclineApiEndpoint, id), {
      cancellation_reason: reason,
    });
  }
}
