import { ChangeDetectionStrategy, Component, inject, input, numberAttribute } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelIconComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { DetailsSkeletonComponent } from '../details/details-skeleton.component';
import { AddToCalendarComponent } from './add-to-calendar.component';
import { followBookings } from './follow-bookings';
import { TrainingSessionBookingModalComponent } from './training-session-booking-modal.component';
import { TrainingSessionBookingService } from './training-session-booking.service';
import { TrainingSessionDetailsComponent } from './training-session-details.component';
import { TrainingSessionDialogsService } from './training-session-dialogs.service';
import { TrainingSessionNoWaitingListModalComponent } from './training-session-no-waiting-list-modal.component';
import { TrainingSessionReservationComponent } from './training-session-reservation.component';
import { BookingCancellation, TrainingSessionDetails } from './training-session.models';

/** A session that the user is invited to, comes to or waits for. */
@Component({
  selector: 'orvel-training-session-booking',
  imports: [
    AddToCalendarComponent,
    ButtonComponent,
    DetailsSkeletonComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconComponent,
    PageComponent,
    TrainingSessionDetailsComponent,
    TrainingSessionReservationComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './training-session-booking.component.html',
  styles: `
    .answers {
      --orvel-icon-font-size: 2rem;

      display: grid;
      gap: var(--orvel-space-8);
      grid-template-columns: repeat(auto-fit, minmax(min(12rem, 100%), 1fr));
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionBookingComponent {
  private readonly bookingService = inject(TrainingSessionBookingService);
  private readonly dialogs = inject(TrainingSessionDialogsService);
  private readonly modalService = inject(OrvelModalService);

  readonly id = input.required({ transform: numberAttribute });

  protected readonly booking = new Loaded(() => this.bookingService.getTrainingSessionBooking(this.id()));

  constructor() {
    followBookings(this.booking);
  }

  protected bookTraining({ availablePlaces, isWaitingListEnabled }: TrainingSessionDetails): void {
    const id = this.id();
    const isFullyBooked = availablePlaces !== undefined && availablePlaces < 1;
    if (!isFullyBooked) this.modalService.open(TrainingSessionBookingModalComponent, id);
    else if (isWaitingListEnabled) this.dialogs.offerWaitingList({ id, isBooking: true });
    else this.modalService.open(TrainingSessionNoWaitingListModalComponent);
  }

  protected cancelTrainingSessionBooking(
    cancellationReason: BookingCancellation['cancellationReason'],
  ): void {
    this.dialogs.askForReason({ id: this.id(), cancellationReason });
  }
}
