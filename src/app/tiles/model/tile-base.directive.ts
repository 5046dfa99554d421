import { Directive, computed, input } from '@angular/core';
import { Tile } from './tile';

/** What every card of a tile starts from. */
@Directive()
export abstract class TileBaseDirective {
  readonly tile = input.required<Tile>();
  readonly hasImage = computed(() => !!this.tile().imageUrl);
}
