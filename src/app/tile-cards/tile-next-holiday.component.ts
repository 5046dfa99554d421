import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';
import { TileShiftStaffComponent } from './tile-shift-staff.component';

/** The next holidays, or that there are none. A tap leads where one on the next shift does. */
@Component({
  selector: 'orvel-tile-next-holiday',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNextHolidayComponent extends TileShiftStaffComponent {
  override readonly tileIcon = 'holidays-on';
  override readonly customTranslationKey = 'kiv-staff.holidays';
}
