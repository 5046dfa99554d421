import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { BookingRequest } from './booking-request';
import { TrainingSessionBookingService } from './training-session-booking.service';

/** Says that the user is on the waiting list, and takes them off it without a question. */
@Component({
  selector: 'orvel-training-session-reservation',
  imports: [ButtonComponent, I18nPipe, OrvelSpinnerComponent],
  template: `
    <p class="text-label">{{ 'training-session.waiting-list-title' | i18n }}</p>
    <orvel-button (click)="cancelReservation()">
      @if (cancellation.isSending()) {
        <orvel-spinner mode="ring" />
      }
      {{ 'training-session.cancel-booking' | i18n }}
    </orvel-button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-8);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionReservationComponent {
  private readonly bookingService = inject(TrainingSessionBookingService);

  readonly bookingId = input.required<number>();
  protected readonly cancellation = new BookingRequest(() => `booking/${this.bookingId()}`);

  protected cancelReservation(): void {
    const id = this.bookingId();
    this.cancellation.send(this.bookingService.cancelTrainingSessionBooking(id), {
      isDone$: this.bookingService.isGivenUp(id),
      page: NavigationLinks.Home,
    });
  }
}
