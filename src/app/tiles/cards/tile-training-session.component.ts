import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks } from '@app/core';
import { TrainingSessionDialogsService } from '@app/learning';
import { TileBaseDirective } from '@app/tiles';
import { ButtonComponent } from '@app/ui/components';
import { TrainingSessionLayoutComponent } from './training-session-layout.component';

/** A session that the user has not booked. */
@Component({
  selector: 'orvel-tile-training-session',
  imports: [ButtonComponent, I18nPipe, TrainingSessionLayoutComponent],
  template: `
    <orvel-training-session-layout
      [tile]="tile()"
      [showButtons]="showButtons()"
      (openDetails)="goToDetails()"
    >
      @if (bookingLabel(); as label) {
        <orvel-button size="medium" (click)="bookTraining()">{{ label | i18n }}</orvel-button>
      }
    </orvel-training-session-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileTrainingSessionComponent extends TileBaseDirective {
  private readonly dialogs = inject(TrainingSessionDialogsService);
  private readonly router = inject(Router);

  readonly showButtons = input(false);

  protected readonly bookingLabel = computed(() => {
    const { availablePlaces = -1, isWaitingListEnabled } = this.tile().extras ?? {};
    if (availablePlaces > 0) return 'tile.training-session.booking-button';
    return availablePlaces === 0 && isWaitingListEnabled ? 'training-session.waiting-list-button' : '';
  });

  protected bookTraining(): void {
    this.dialogs.offerPlace(this.tile().id!, this.tile().extras?.availablePlaces);
  }

  /** The session's page lies below the schedule, wherever the card is shown. */
  protected goToDetails(): void {
    const { id, slugTitle } = this.tile();
    void this.router.navigateByUrl(`${NavigationLinks.Schedule.link}/training-session/${id}/${slugTitle}`);
  }
}
