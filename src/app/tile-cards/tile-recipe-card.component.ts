/*
 * Shows a recipe in the shared tile layout, with the chef icon for both the tile and its type, and
 * a bookmark of the kind recipe_card.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { Bookmark } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** A recipe. It opens in the recipe book, whatever list shows it. */
@Component({
  selector: 'orvel-tile-recipe-card',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileRecipeCardComponent extends MasterTileComponent {
  override readonly tileIcon = 'chef';
  override readonly bookmark = new Bookmark(this.tile, () => 'recipe_card');

  override get tileTypeIcon(): string {
    return this.tileIcon;
  }

  override async goToDetails(): Promise<void> {
    // The navigation option plays no part and the address has no slug: recipe 12 ends in
    // /recipe-card/12 from any list.
    await this.router.navigateByUrl(`${NavigationLinks.RecipeBook.link}/recipe-card/${this.tile().id}`);
  }
}
