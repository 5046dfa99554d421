/*
 * Shows a goal in the shared tile layout and, on a tap, opens its page through the inherited
 * openBelowList, handing over the title with the path.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationLinks, SettingsService } from '@app/core';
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
    const { id, title } = this.tile();
    // For goal 7 the path is /7 in the Goals list outside a collection, and /goals/7 anywhere
    // else, a collection shown under Goals included.
    const isInOwnList =
      this.navigationOption()?.name === NavigationLinks.Goals.name && !this.collectionTitle();
    await this.openBelowList(`${isInOwnList ? '' : '/goals'}/${id}`, { title });
  }
}
