import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the drawer in which the employee answers. */
@Component({
  selector: 'orvel-tile-shift-proposal',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileShiftProposalComponent extends MasterTileComponent {
  private readonly shiftProposalDrawerService = inject(ShiftProposalDrawerService);

  /** The drawer opens either way: to answer is not to navigate. */
  readonly allowNavigation = input(false);

  override readonly tileIcon = 'briefcase-clock';
  override readonly customTranslationKey = 'tile.shift-finder';

  override async goToDetails(): Promise<void> {
    this.shiftProposalDrawerService.shiftFinderProposal(this.tile());
  }
}
