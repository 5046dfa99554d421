import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** Since when and where the employee is clocked in. */
@Component({
  selector: 'orvel-tile-working',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileWorkingComponent extends MasterTileComponent {
  readonly allowNavigation = input(true);
  /** Opens the page of `navigationOption` in place of time and attendance. */
  readonly forcedNavigation = input(false);

  override readonly tileIcon = 'fingerprint-2';
  override readonly customTranslationKey = 'kiv-staff.time-and-attendance';

  override async goToDetails(): Promise<void> {
    if (!this.allowNavigation()) return;
    const forcedLink = this.forcedNavigation() ? this.navigationOption()?.link : undefined;
    await this.router.navigateByUrl(forcedLink ?? NavigationLinks.KivStaff.link);
  }
}
