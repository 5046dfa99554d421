/*
 * Opens an appraisal as a page below the list that shows the card: from the career list, item 42
 * leads to career/appraisals/42 and its title, and without a list the tap opens nothing.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** A talk about the user's work, which they prepare in writing. */
@Component({
  selector: 'orvel-tile-appraisal',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileAppraisalComponent extends MasterTileComponent {
  override readonly tileIcon = 'user-group-2';

  override async goToDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    await this.openBelowList(`/appraisals/${id}/${slugTitle}`);
  }
}
