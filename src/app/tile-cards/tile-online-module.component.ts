/*
 * Shows an online module in the shared tile layout. With an image the description is held to one
 * line; without one the host sets no line count.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Bookmark, LearningItemService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the drawer with the details of the module. */
@Component({
  selector: 'orvel-tile-online-module',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  styles: ':host { --orvel-tile-description-height: auto; }',
  host: { '[style.--orvel-tile-description-lines]': 'hasImage() ? 1 : null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileOnlineModuleComponent extends MasterTileComponent {
  private readonly learningItemService = inject(LearningItemService);

  override readonly tileIcon = 'computer';
  override readonly bookmark = new Bookmark(this.tile, () => 'module');

  override async goToDetails(): Promise<void> {
    // No routing here: the tile is pushed into the service's subject, and whoever subscribes to
    // that reacts. The whole tile goes along, not just its id.
    this.learningItemService.initialDataSrc$.next(this.tile());
  }
}
