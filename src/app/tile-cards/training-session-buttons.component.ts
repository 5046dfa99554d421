/*
 * Offers the actions that fit the state of a session. Computed signals derive from the tile
 * whether to show a cancel button or a booking button, and the template tries cancelling first.
 * The clicks go to the dialogs service, while reading more is passed to the parent as an event.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { TrainingSessionDialogsService } from '@app/learning';
import { Tile } from '@app/tiles';
import { ButtonComponent } from '@app/ui/components';

/** What the user can do about a session from its card: book it or give up the booking, and read more. */
@Component({
  selector: 'orvel-training-session-buttons',
  imports: [ButtonComponent, I18nPipe],
  template: `
    @if (canCancel()) {
      <orvel-button size="medium" (click)="cancelTrainingSessionBooking()">
        {{ 'common.cancel' | i18n }}
      </orvel-button>
    } @else if (bookingLabel(); as label) {
      <orvel-button size="medium" (click)="bookTraining()">{{ label | i18n }}</orvel-button>
    }
    <orvel-button size="medium" [style]="'tertiary'" (click)="openDetails.emit()">
      {{ 'common.see-details' | i18n }}
    </orvel-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      column-gap: 2.4rem;
      padding-top: 12px;
      border-top: 1px solid var(--orvel-border-color);
    }

    /* Alone in its line, as in wordy languages, its text begins where the card's does. */
    orvel-button:last-child {
      margin-inline-start: -1.6rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionButtonsComponent {
  private readonly dialogs = inject(TrainingSessionDialogsService);

  readonly tile = input.required<Tile>();
  readonly openDetails = output();

  /**
   * A booking can be given up until the user has attended. Missing extras count as not attended,
   * so the button then shows.
   */
  protected readonly canCancel = computed(() => this.tile().isBooking && !this.tile().extras?.hasAttended);
  /**
   * Only an exact 0 means full. If the number of places is unknown, no waiting list is offered.
   */
  protected readonly isWaitingList = computed(() => {
    const { availablePlaces, isWaitingListEnabled } = this.tile().extras ?? {};
    return availablePlaces === 0 && !!isWaitingListEnabled;
  });
  /**
   * Free places win over the waiting list: 3 places give the booking label even if a waiting list
   * is enabled, 0 places with one give the waiting-list label. A session that is already a booking
   * gets neither.
   */
  protected readonly bookingLabel = computed(() => {
    const { isBooking, extras } = this.tile();
    if (isBooking) return '';
    if ((extras?.availablePlaces ?? 0) > 0) return 'tile.training-session.booking-button';
    return this.isWaitingList() ? 'training-session.waiting-list-button' : '';
  });

  protected bookTraining(): void {
    // The number of places goes along as it is, possibly undefined, and the same call serves both
    // labels.
    this.dialogs.offerPlace(this.tile().id!, this.tile().extras?.availablePlaces);
  }

  protected cancelTrainingSessionBooking(): void {
    this.dialogs.askForReason({ id: this.tile().id!, cancellationReason: 'cancel' });
  }
}
