/*
 * Shows the progress tile for daily checks and overrides the tap on the card to do nothing, so
 * that its button alone leads on.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SettingsService } from '@app/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** How far today's compliance tasks are done. */
@Component({
  selector: 'orvel-tile-daily-checks',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileDailyChecksComponent extends MasterTileComponent {
  override readonly tileIcon = 'calendar-check';
  /**
   * Holds undefined until the setting has given a value. Being a field, it can inject the service
   * and ends its subscription with the card.
   */
  override readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$);

  override async goToDetails(): Promise<void> {
    // Only its button leads anywhere.
  }
}
