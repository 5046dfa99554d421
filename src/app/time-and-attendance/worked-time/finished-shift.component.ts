import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';
import { WorkedShiftDetailsService } from './worked-shift-details.service';

/** A worked day. */
@Component({
  selector: 'orvel-finished-shift',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  host: {
    role: 'button',
    tabindex: '0',
    '(keydown.enter)': 'goToDetails()',
    '(keydown.space)': '$event.preventDefault(); goToDetails()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FinishedShiftComponent extends MasterTileComponent {
  private readonly workedShiftDetailsService = inject(WorkedShiftDetailsService);

  override async goToDetails(): Promise<void> {
    this.workedShiftDetailsService.showShiftDetails(this.tile());
  }
}
