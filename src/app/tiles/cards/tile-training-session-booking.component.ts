import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLink } from '@app/core';
import { TrainingSessionDialogsService } from '@app/learning';
import { TileBaseDirective } from '@app/tiles';
import { ButtonComponent } from '@app/ui/components';
import { TrainingSessionLayoutComponent } from './training-session-layout.component';

/** A session that the user is invited to, comes to or waits for. */
@Component({
  selector: 'orvel-tile-training-session-booking',
  imports: [ButtonComponent, I18nPipe, TrainingSessionLayoutComponent],
  template: `
    <orvel-training-session-layout
      [tile]="tile()"
      [showButtons]="showButtons()"
      [isBooked]="showBookedTag() && tile().status === 'Confirmed'"
      (openDetails)="goToDetails()"
    >
      @if (!tile().extras?.hasAttended) {
        <orvel-button size="medium" (click)="cancelTrainingSessionBooking()">
          {{ 'common.cancel' | i18n }}
        </orvel-button>
      }
    </orvel-training-session-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileTrainingSessionBookingComponent extends TileBaseDirective {
  private readonly dialogs = inject(TrainingSessionDialogsService);
  private readonly router = inject(Router);

  /** The booking's page lies below that of its list. */
  readonly navigationOption = input<NavigationLink>();
  readonly showButtons = input(false);
  readonly showBookedTag = input(false);

  protected cancelTrainingSessionBooking(): void {
    this.dialogs.askForReason({ id: this.tile().id!, cancellationReason: 'cancel' });
  }

  protected goToDetails(): void {
    const { id, slugTitle } = this.tile();
    const address = `${this.navigationOption()?.link}/training-session-booking/${id}/${slugTitle}`;
    void this.router.navigateByUrl(address);
  }
}
