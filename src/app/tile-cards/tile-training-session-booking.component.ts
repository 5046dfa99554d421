/*
 * Wraps the session layout for a booking: passes the tile down and turns the layout's openDetails
 * event into a route. The layout does not navigate itself. The booked tag needs both showBookedTag
 * and the status Confirmed, so other bookings go without it.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLink } from '@app/core';
import { TileBaseDirective } from '@app/tiles';
import { TrainingSessionLayoutComponent } from './training-session-layout.component';

/** A session that the user is invited to, comes to or waits for. */
@Component({
  selector: 'orvel-tile-training-session-booking',
  imports: [TrainingSessionLayoutComponent],
  template: `
    <orvel-training-session-layout
      [tile]="tile()"
      [showButtons]="showButtons()"
      [isBooked]="showBookedTag() && tile().status === 'Confirmed'"
      (openDetails)="goToDetails()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileTrainingSessionBookingComponent extends TileBaseDirective {
  private readonly router = inject(Router);

  /** The booking's page lies below that of its list. */
  readonly navigationOption = input<NavigationLink>();
  readonly showButtons = input(false);
  readonly showBookedTag = input(false);

  protected goToDetails(): void {
    const { id, slugTitle } = this.tile();
    // Booking 8 in a list at /schedule leads to /schedule/training-session-booking/8 followed by
    // its slug.
    const address = `${this.navigationOption()?.link}/training-session-booking/${id}/${slugTitle}`;
    // The event handler does not wait for the navigation; void marks the promise as deliberately
    // dropped.
    void this.router.navigateByUrl(address);
  }
}
