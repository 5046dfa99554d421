import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Params } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { FavouriteToggleService } from '@app/learning';
import { detailAddress } from '@app/tiles';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** An item that nobody has to learn. */
@Component({
  selector: 'orvel-tile-learning',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileLearningComponent extends MasterTileComponent {
  private readonly favouriteToggle = inject(FavouriteToggleService);

  override readonly favouriteTile = true;

  override async goToDetails(): Promise<void> {
    const { name, link } = this.navigationOption() ?? {};
    const { id, slugTitle, isBitesizeLearning } = this.tile();
    const values: Params = { isBitesizeLearning: !!isBitesizeLearning };
    const isInCollection = name === NavigationLinks.Collections.name;
    if (isInCollection || name === NavigationLinks.Completed.name) values['previousUrl'] = this.router.url;
    if (isInCollection) values['collectionTitle'] = this.collectionTitle() ?? '';
    const path = `${link}/explore/${id}/${slugTitle}`;
    await this.router.navigateByUrl(detailAddress(this.router, path, values));
  }

  override markAsFavourite(): void {
    const { isBitesizeLearning } = this.tile();
    this.favouriteToggle.toggle(this, isBitesizeLearning ? 'bitesize_resource' : 'additional_learning');
  }
}
