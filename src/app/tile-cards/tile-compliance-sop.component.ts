import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LearningItemService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** The procedures to review. Those of several places are listed in the drawer for learning items. */
@Component({
  selector: 'orvel-tile-compliance-sop',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileComplianceSopComponent extends MasterTileComponent {
  private readonly learningItemService = inject(LearningItemService);

  override readonly tileIcon = 'arrow-swap-clockwise';

  override async goToDetails(): Promise<void> {
    // Only its button leads anywhere.
  }

  override showComplianceUpdates(): void {
    this.learningItemService.initialDataSrc$.next(this.tile());
  }
}
