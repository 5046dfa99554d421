import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TILE_CARDS } from '@app/tile-cards/tile-cards';
import { TILE_CARDS_LOADER, TileCardsService } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { ExampleComponent } from '../example.component';
import { TILE_GROUPS } from '../tiles';

const KINDS = TILE_GROUPS.slice(0, 2).flatMap(({ tiles }) => tiles);

/** What a list costs a slow phone: `npm run measure -- /long-lists --gallery`. */
@Component({
  selector: 'gallery-long-lists',
  imports: [ExampleComponent, GridLayoutComponent, TileWrapperComponent],
  providers: [TileCardsService, { provide: TILE_CARDS_LOADER, useValue: async () => TILE_CARDS }],
  template: `
    <gallery-example name="A thousand tiles" class="wide">
      <orvel-grid-layout #grid elementsHeight="tile300" layoutDirection="grid">
        @for (tile of tiles.slice(0, grid.reach()); track tile.id) {
          <orvel-tile-wrapper elements [tile]="tile" />
        }
      </orvel-grid-layout>
    </gallery-example>
  `,
  styles: `
    orvel-grid-layout {
      width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class LongListsSection {
  protected readonly tiles = Array.from({ length: 1000 }, (_, index) => {
    const tile = KINDS[index % KINDS.length];
    return { ...tile, id: index + 1, title: `${index + 1}. ${tile.title}` };
  });
}
