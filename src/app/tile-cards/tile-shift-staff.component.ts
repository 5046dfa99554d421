/*
 * Shows shift data in the shared tile layout and leads to the KivStaff page unless navigation is
 * switched off.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** The next shift, or that there is none. */
@Component({
  selector: 'orvel-tile-shift-staff',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileShiftStaffComponent extends MasterTileComponent {
  readonly allowNavigation = input(true);

  /**
   * Typed as string on purpose: with the literal type 'briefcase', TileNextHolidayComponent could
   * not override it with its own icon. The same holds for the translation key.
   */
  override readonly tileIcon: string = 'briefcase';
  override readonly customTranslationKey: string = 'kiv-staff.assigned-shifts';

  override async goToDetails(): Promise<void> {
    if (this.allowNavigation()) await this.router.navigateByUrl(NavigationLinks.KivStaff.link);
  }
}
