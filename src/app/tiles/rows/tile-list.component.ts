import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe, NavigationLink } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { Tile } from '../model/tile';
import { TileHeightKey } from '../model/tile-height';
import { TileWrapperComponent } from '../wrapper/tile-wrapper.component';
import { GridLayoutComponent } from './grid-layout.component';

/** A whole list in columns, and what stands there until it has come. Only the screen knows what to say of an empty one. */
@Component({
  selector: 'orvel-tile-list',
  imports: [GridLayoutComponent, I18nPipe, LoadingComponent, SkeletonComponent, TileWrapperComponent],
  template: `
    @if (tiles().length) {
      <h2 class="visually-hidden">{{ heading() | i18n }}</h2>
      <orvel-grid-layout #grid layoutDirection="grid" [elementsHeight]="height()">
        <!-- External links come from two services, which may use the same numbers. -->
        @for (tile of tiles().slice(0, grid.reach()); track tile.link ?? tile.id) {
          <orvel-tile-wrapper
            elements
            [tile]="tile"
            [isBordered]="isBordered()"
            [allowNavigation]="allowNavigation()"
            [navigationOption]="navigationOption()"
          />
        }
      </orvel-grid-layout>
    } @else if (!of().isEmpty()) {
      <orvel-loading [of]="of()">
        <orvel-grid-layout layoutDirection="grid" [elementsHeight]="height()">
          <orvel-skeleton elements />
          <orvel-skeleton elements />
          <orvel-skeleton elements />
        </orvel-grid-layout>
      </orvel-loading>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileListComponent {
  readonly of = input.required<Loaded<Tile[]>>();
  /** For screen readers, above the titles of the tiles. Others see it in the page's header. */
  readonly heading = input.required<string>();
  readonly height = input.required<TileHeightKey>();

  // Handed on to each tile.
  readonly isBordered = input(false);
  readonly allowNavigation = input(true);
  readonly navigationOption = input<NavigationLink>();

  protected readonly tiles = computed(() => this.of().value() ?? []);
}
