import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { FavouriteToggleService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the news item below the list that shows it. */
@Component({
  selector: 'orvel-tile-news',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNewsComponent extends MasterTileComponent {
  private readonly favouriteToggle = inject(FavouriteToggleService);

  override readonly tileIcon = 'newspaper';
  override readonly favouriteTile = true;

  override async goToDetails(): Promise<void> {
    const { name, link } = this.navigationOption() ?? {};
    const list = name === NavigationLinks.News.name ? link : `${link}/news`;
    await this.router.navigateByUrl(`${list}/${this.tile().id}/${this.tile().slugTitle}`);
  }

  override markAsFavourite(): void {
    this.favouriteToggle.toggle(this, 'news');
  }
}
