import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { MasterTileComponent } from './master-tile.component';

/** The template of every card that extends `MasterTileComponent`: one layout for all, which asks its card. */
export const masterTileTemplate = `<orvel-master-tile-layout [card]="this" />`;

@Component({
  selector: 'orvel-master-tile-layout',
  template: `{{ card().tile().title }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MasterTileLayoutComponent {
  readonly card = input.required<MasterTileComponent>();
}
