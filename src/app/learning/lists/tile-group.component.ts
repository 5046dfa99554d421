import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NavigationLink } from '@app/core';
import { Tile, TileHeightKey } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { PillComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';

/** Items in columns below their heading. What a screen puts inside, such as a skeleton, comes after them. */
@Component({
  selector: 'orvel-tile-group',
  imports: [CountedPipe, GridLayoutComponent, PillComponent, TileWrapperComponent],
  template: `
    <orvel-grid-layout #grid layoutDirection="grid" [elementsHeight]="height()" [request]="request()">
      <div class="header" grid-header>
        <h2>{{ heading() }}</h2>
        @if (itemCount() !== undefined) {
          <orvel-pill>{{ itemCount() | counted: 'common.item' : 'common.items' }}</orvel-pill>
        }
      </div>
      <ng-container ngProjectAs="[elements]">
        @for (tile of tiles().slice(0, grid.reach()); track tile.type + '-' + tile.id) {
          <orvel-tile-wrapper [tile]="tile" [navigationOption]="navigationOptionOf(tile)" />
        }
        <ng-content />
      </ng-container>
    </orvel-grid-layout>
  `,
  styles: `
    :host {
      display: block;
    }

    .header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--orvel-space-8) var(--orvel-space-12);
      min-height: 2.8rem;
      margin-bottom: var(--orvel-space-16);
    }

    orvel-pill {
      --orvel-pill-background: var(--orvel-color-white);
    }

    /* With one column the heading begins where the tiles do. */
    @media (width < 672px) {
      .header {
        max-width: var(--orvel-tile-width);
        margin-inline: auto;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileGroupComponent {
  readonly heading = input.required<string>();
  readonly itemCount = input<number>();
  readonly tiles = input.required<readonly Tile[]>();
  /** The filters that gave the tiles. */
  readonly request = input<unknown>();
  readonly height = input<TileHeightKey>('tile300');
  /** The screen below which the tiles' own addresses lie, or that of each tile. */
  readonly navigationOption = input.required<NavigationLink | ((tile: Tile) => NavigationLink)>();

  protected navigationOptionOf(tile: Tile): NavigationLink {
    const option = this.navigationOption();
    return typeof option === 'function' ? option(tile) : option;
  }
}
