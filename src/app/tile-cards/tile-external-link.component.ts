/*
 * Hands the tile's link to the service that launches links, with an empty string when the tile has
 * none. The launch is not awaited, so the tap is finished before it is and learns nothing of its
 * result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ResourceManagementService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Opens a page outside the app. */
@Component({
  selector: 'orvel-tile-external-link',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileExternalLinkComponent extends MasterTileComponent {
  private readonly resourceManagementService = inject(ResourceManagementService);

  override readonly tileIcon = 'link';

  override async goToDetails(): Promise<void> {
    void this.resourceManagementService.launchLink(this.tile().link ?? '');
  }
}
