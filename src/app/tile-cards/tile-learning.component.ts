/*
 * Shows a learning item in the shared tile layout and routes to its explore page below the list.
 * The list's name decides which extra values detailAddress receives with the path.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NavigationLink, NavigationLinks } from '@app/core';
import { Bookmark } from '@app/learning';
import { detailAddress } from '@app/tiles';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

const { Collections, Completed, Favourites, Learning } = NavigationLinks;

/** An item that nobody has to learn. */
@Component({
  selector: 'orvel-tile-learning',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  styles: ':host { --orvel-tile-details-height: 144px; }', // it has no description
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileLearningComponent extends MasterTileComponent {
  override readonly bookmark = new Bookmark(this.tile, () =>
    this.tile().isBitesizeLearning ? 'bitesize_resource' : 'additional_learning',
  );

  override async goToDetails(): Promise<void> {
    const { name, link } = this.navigationOption() ?? {};
    const { id, slugTitle, isBitesizeLearning } = this.tile();
    // Without a navigation option the name is undefined and matches none of these lists.
    const isListedIn = (...lists: NavigationLink[]) => lists.some((list) => list.name === name);
    // Spreading false adds no key, so each value is there only when its condition holds. An
    // ordinary item in Completed gets isBitesizeLearning 'false' and previousUrl; in Collections
    // it gets collectionTitle too. In a list outside these four it gets nothing, unless it is
    // bitesize.
    const values = {
      ...((isBitesizeLearning || isListedIn(Learning, Favourites, Collections, Completed)) && {
        isBitesizeLearning: `${!!isBitesizeLearning}`,
      }),
      ...(isListedIn(Collections, Completed) && { previousUrl: this.router.url }),
      ...(isListedIn(Collections) && { collectionTitle: this.collectionTitle() ?? '' }),
    };
    const path = `${link}/explore/${id}/${slugTitle}`;
    await this.router.navigateByUrl(detailAddress(this.router, path, values));
  }
}
