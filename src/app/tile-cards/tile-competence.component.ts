import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LearningItemService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the drawer where the skill is rated and proved. */
@Component({
  selector: 'orvel-tile-competence',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileCompetenceComponent extends MasterTileComponent {
  private readonly learningItemService = inject(LearningItemService);

  override readonly tileIcon = 'user-star';

  /** Whatever the kind of content: among favourites it has one. */
  override get tileTypeIcon(): string {
    return this.tileIcon;
  }

  override async goToDetails(): Promise<void> {
    this.learningItemService.initialDataSrc$.next(this.tile());
  }
}
