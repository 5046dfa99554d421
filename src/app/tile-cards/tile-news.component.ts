/*
 * Shows a news item in the shared tile layout, with a bookmark of the kind news, and routes to its
 * page by id and slug.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { Bookmark } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens the news item below the list that shows it. */
@Component({
  selector: 'orvel-tile-news',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNewsComponent extends MasterTileComponent {
  override readonly tileIcon = 'newspaper';
  override readonly bookmark = new Bookmark(this.tile, () => 'news');

  override async goToDetails(): Promise<void> {
    const { name, link } = this.navigationOption() ?? {};
    // The News list's link serves as it is. Other lists get /news added, so item 5 in a list at
    // /home opens under /home/news/5.
    const list = name === NavigationLinks.News.name ? link : `${link}/news`;
    await this.router.navigateByUrl(`${list}/${this.tile().id}/${this.tile().slugTitle}`);
  }
}
