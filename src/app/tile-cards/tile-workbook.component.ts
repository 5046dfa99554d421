/*
 * Shows a workbook in the shared tile layout and opens its page by id and slug.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Exercises that the user works through in writing. */
@Component({
  selector: 'orvel-tile-workbook',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileWorkbookComponent extends MasterTileComponent {
  override readonly tileIcon = 'whitepaper';

  override async goToDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    // The path carries the /workbooks segment whatever list shows the tile, unlike that of goals,
    // which drops theirs in their own list.
    await this.openBelowList(`/workbooks/${id}/${slugTitle}`);
  }
}
