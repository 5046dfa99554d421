/*
 * Builds the address from the link of the list that the card is in, so collection 42 among the
 * favourites opens at home/favourites/collections/42 and its title. The bookmark gets the tile as
 * a signal, along with a fixed content type.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Bookmark } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the collection below the list that shows it. */
@Component({
  selector: 'orvel-tile-collection',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileCollectionComponent extends MasterTileComponent {
  override readonly tileIcon = 'templates';
  override readonly bookmark = new Bookmark(this.tile, () => 'collection');

  override async goToDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    await this.router.navigateByUrl(`${this.navigationOption()?.link}/collections/${id}/${slugTitle}`);
  }
}
