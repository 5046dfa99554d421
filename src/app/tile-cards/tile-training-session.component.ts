import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { TileBaseDirective } from '@app/tiles';
import { TrainingSessionLayoutComponent } from './training-session-layout.component';

/** A session that the user has not booked. */
@Component({
  selector: 'orvel-tile-training-session',
  imports: [TrainingSessionLayoutComponent],
  template: `
    <orvel-training-session-layout
      [tile]="tile()"
      [showButtons]="showButtons()"
      (openDetails)="goToDetails()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileTrainingSessionComponent extends TileBaseDirective {
  private readonly router = inject(Router);

  readonly showButtons = input(false);

  /** The session's page lies below the schedule, wherever the card is shown. */
  protected goToDetails(): void {
    const { id, slugTitle } = this.tile();
    void this.router.navigateByUrl(`${NavigationLinks.Schedule.link}/training-session/${id}/${slugTitle}`);
  }
}
