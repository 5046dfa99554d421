import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FavouriteToggleService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the collection below the list that shows it. */
@Component({
  selector: 'orvel-tile-collection',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileCollectionComponent extends MasterTileComponent {
  private readonly favouriteToggle = inject(FavouriteToggleService);

  override readonly tileIcon = 'templates';
  override readonly favouriteTile = true;

  override async goToDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    await this.router.navigateByUrl(`${this.navigationOption()?.link}/collections/${id}/${slugTitle}`);
  }

  override markAsFavourite(): void {
    this.favouriteToggle.toggle(this, 'collection');
  }
}
