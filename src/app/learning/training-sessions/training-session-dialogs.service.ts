import { Injectable, inject } from '@angular/core';
import { OrvelModalService } from '@app/ui';
import { BookingCancellation, WaitingListRequest } from './training-session.models';

/** The questions that both cards and pages ask about training sessions. Each is fetched when it is needed. */
@Injectable({ providedIn: 'root' })
export class TrainingSessionDialogsService {
  private readonly modalService = inject(OrvelModalService);

  /** Offers a place in the session, or one on its waiting list when there is no other. */
  offerPlace(id: number, availablePlaces = 0): void {
    if (availablePlaces <= 0) return this.offerWaitingList({ id, isBooking: false });
    const dialog = import('./training-session-modal.component').then(
      ({ TrainingSessionModalComponent }) => TrainingSessionModalComponent,
    );
    this.modalService.open(dialog, id);
  }

  offerWaitingList(request: WaitingListRequest): void {
    const dialog = import('./training-session-fully-booked-modal.component').then(
      ({ TrainingSessionFullyBookedModalComponent }) => TrainingSessionFullyBookedModalComponent,
    );
    this.modalService.open(dialog, request);
  }

  askForReason(cancellation: BookingCancellation): void {
    const dialog = import('./training-session-cancel-modal.component').then(
      ({ TrainingSessionCancelModalComponent }) => TrainingSessionCancelModalComponent,
    );
    this.modalService.open(dialog, cancellation);
  }
}
