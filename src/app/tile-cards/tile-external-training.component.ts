import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { detailAddress } from '@app/tiles';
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
    const { name, link } = this.navigationOption() ?? {};
    const { id, slugTitle } = this.tile();
    const collectionTitle = this.collectionTitle();
    const isInOwnList = name === NavigationLinks.ExternalTraining.name && !collectionTitle;
    const path = `${link}${isInOwnList ? '' : '/external-training'}/${id}/${slugTitle}`;
    const values: Record<string, string> = collectionTitle
      ? { previousUrl: this.router.url, collectionTitle }
      : {};
    await this.router.navigateByUrl(detailAddress(this.router, path, values));
  }
}
