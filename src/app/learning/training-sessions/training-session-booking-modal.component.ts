import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { ModalRef } from '@app/ui';
import { BookingRequest } from './booking-request';
import { TrainingSessionBookingService } from './training-session-booking.service';
import { TrainingSessionDialogComponent } from './training-session-dialog.component';

/** Accepts the invitation whose number it gets. */
@Component({
  selector: 'orvel-training-session-booking-modal',
  imports: [I18nPipe, TrainingSessionDialogComponent],
  template: `
    <orvel-training-session-dialog
      heading="training-session.confirm-booking-title"
      [isSending]="request.isSending()"
      (confirm)="confirm()"
    >
      <p>{{ 'training-session.confirm-booking' | i18n }}</p>
    </orvel-training-session-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionBookingModalComponent {
  private readonly bookingService = inject(TrainingSessionBookingService);
  private readonly id = inject<ModalRef<number>>(ModalRef).data;
  protected readonly request = new BookingRequest(() => `booking/${this.id}`);

  protected confirm(): void {
    this.request.send(this.bookingService.acceptTrainingSessionBooking(this.id), {
      isDone$: this.bookingService.hasPlace(this.id),
      reason$: this.bookingService.describeAnswer(this.id),
      page: NavigationLinks.Schedule,
    });
  }
}
