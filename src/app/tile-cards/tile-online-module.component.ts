import { ChangeDetectionStrategy, Component, inject, linkedSignal } from '@angular/core';
import { FavouriteToggleService, LearningItemService } from '@app/learning';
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
  private readonly favouriteToggle = inject(FavouriteToggleService);
  private readonly learningItemService = inject(LearningItemService);

  override readonly tileIcon = 'computer';
  override readonly favouriteTile = true;
  /** The details have a bookmark too. */
  override readonly isFavourite = linkedSignal({
    source: () => ({ tile: this.tile(), changeCount: this.favouriteToggle.changeCount() }),
    computation: ({ tile }) => !!tile.isFavourite,
  });

  override async goToDetails(): Promise<void> {
    this.learningItemService.initialDataSrc$.next(this.tile());
  }

  override markAsFavourite(): void {
    this.favouriteToggle.toggle(this, 'module');
  }
}
