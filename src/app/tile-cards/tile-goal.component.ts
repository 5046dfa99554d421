import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationLinks, SettingsService } from '@app/core';
import { detailAddress } from '@app/tiles';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** What the user wants to reach, and how far that is. */
@Component({
  selector: 'orvel-tile-goal',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileGoalComponent extends MasterTileComponent {
  override readonly tileIcon = 'target';
  override readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$);

  override async goToDetails(): Promise<void> {
    const { name, link } = this.navigationOption() ?? {};
    if (!link) return;
    const { id, title } = this.tile();
    const collectionTitle = this.collectionTitle();
    const isInOwnList = name === NavigationLinks.Goals.name && !collectionTitle;
    const path = `${link}${isInOwnList ? '' : '/goals'}/${id}`;
    const origin = collectionTitle && { previousUrl: this.router.url, collectionTitle };
    await this.router.navigateByUrl(detailAddress(this.router, path, { title, ...(origin || {}) }));
  }
}
