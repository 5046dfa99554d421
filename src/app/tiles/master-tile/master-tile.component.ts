import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MasterTileLayoutComponent, masterTileTemplate } from './master-tile-layout.component';
import { MasterTileDirective } from './master-tile.directive';

/**
 * What most cards are made from. A card of its own extends this, says what a tap does, and keeps the layout:
 * `imports: [MasterTileLayoutComponent], template: masterTileTemplate`.
 */
@Component({
  selector: 'orvel-master-tile',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MasterTileComponent extends MasterTileDirective {}
