import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { ModalRef } from '@app/ui';
import { BookingRequest } from './booking-request';
import { createPlaceSearch } from './place-search';
import { TrainingSessionBookingService } from './training-session-booking.service';
import { TrainingSessionDialogComponent } from './training-session-dialog.component';
import { WaitingListRequest } from './training-session.models';
import { TrainingSessionService } from './training-session.service';

/** Offers the waiting list of a session without free places. */
@Component({
  selector: 'orvel-training-session-fully-booked-modal',
  imports: [I18nPipe, TrainingSessionDialogComponent],
  template: `
    <orvel-training-session-dialog
      icon="chat"
      heading="training-session.waiting-list"
      confirmText="training-session.waiting-list-button"
      [isSending]="request.isSending()"
      (confirm)="confirm()"
    >
      <p>{{ 'training-session.fully-booked' | i18n }}</p>
    </orvel-training-session-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionFullyBookedModalComponent {
  private readonly bookingService = inject(TrainingSessionBookingService);
  private readonly trainingSessionService = inject(TrainingSessionService);
  private readonly data = inject<ModalRef<WaitingListRequest>>(ModalRef).data;
  private readonly hasPlace = createPlaceSearch();
  protected readonly request = new BookingRequest(
    () => `${this.data.isBooking ? 'booking' : 'session'}/${this.data.id}`,
  );

  protected confirm(): void {
    const { id, isBooking } = this.data;
    const page = NavigationLinks.Schedule;
    if (isBooking) {
      this.request.send(this.bookingService.acceptTrainingSessionBooking(id), {
        isDone$: this.bookingService.hasPlace(id),
        reason$: this.bookingService.describeAnswer(id),
        page,
      });
    } else {
      this.request.send(this.trainingSessionService.book(id), {
        isDone$: this.hasPlace(id),
        onlyOnce: 'training-session.already-booked',
        page,
      });
    }
  }
}
