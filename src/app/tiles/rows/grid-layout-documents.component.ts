/*
 * Lays projected documents out in as many columns of the tile width as fit, with three skeletons
 * in their place during loading. The header stands outside that choice and stays.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SkeletonComponent } from '@app/ui/components';
import { TileHeightKey, getTileHeight } from '../model/tile-height';

/** Documents in columns below a header. */
@Component({
  selector: 'orvel-grid-layout-documents',
  imports: [SkeletonComponent],
  template: `
    <ng-content select="[grid-header]" />
    <div class="grid">
      @if (loading()) {
        <orvel-skeleton />
        <orvel-skeleton />
        <orvel-skeleton />
      } @else {
        <ng-content select="[elements]" />
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .grid {
      display: grid;
      grid-template-columns: repeat(auto-fill, var(--orvel-tile-width));
      gap: 26px;
    }
  `,
  host: { '[style.--orvel-tile-height]': 'getTileHeight(elementsHeight())' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GridLayoutDocumentsComponent {
  /**
   * At 10px per rem, tile57 gives 0.2 * 57px + 0.08 * 57rem = 11.4px + 45.6px = 57px.
   */
  readonly elementsHeight = input<TileHeightKey>('tile57');
  readonly loading = input(false);

  /**
   * The host binding reaches only members of the class.
   */
  protected readonly getTileHeight = getTileHeight;
}
