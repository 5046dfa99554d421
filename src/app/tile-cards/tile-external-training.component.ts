/*
 * Opens external training below the list that shows it. In its own list the address already ends
 * in external-training, so that part is left out to avoid having it twice; a collection's title
 * means another list, and the part is added.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Training that the user takes elsewhere. */
@Component({
  selector: 'orvel-tile-external-training',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileExternalTrainingComponent extends MasterTileComponent {
  override readonly tileIcon = 'users-3';

  override async goToDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    const isInOwnList =
      this.navigationOption()?.name === NavigationLinks.ExternalTraining.name && !this.collectionTitle();
    await this.openBelowList(`${isInOwnList ? '' : '/external-training'}/${id}/${slugTitle}`);
  }
}
