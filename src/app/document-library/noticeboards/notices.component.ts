import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TileHeightKey } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { SkeletonComponent } from '@app/ui/components';
import { DocumentLibraryService, TileViewType } from '../frame/document-library.service';
import { NoticeboardItem } from './noticeboard.models';
import { TileLibraryListComponent } from './tile-library-list.component';
import { TileLibraryComponent } from './tile-library.component';

/** Notices as cards or as rows, as the user has chosen. What a page puts inside comes before them. */
@Component({
  selector: 'orvel-notices',
  imports: [GridLayoutComponent, SkeletonComponent, TileLibraryListComponent, TileWrapperComponent],
  template: `
    <orvel-grid-layout
      #grid
      layoutDirection="grid"
      [elementsHeight]="isList() ? 'tile78' : cardHeight()"
      [request]="notices()"
    >
      @if (heading()) {
        <h2 grid-header>{{ heading() }}</h2>
      }
      <ng-container ngProjectAs="[elements]">
        @if (isLoading()) {
          <orvel-skeleton />
          <orvel-skeleton />
          <orvel-skeleton />
        } @else {
          <ng-content />
          @for (notice of notices().slice(0, grid.reach()); track notice.id) {
            @if (isList()) {
              <orvel-tile-library-list [tile]="notice" />
            } @else {
              <orvel-tile-wrapper [tile]="notice" [ownCard]="card" [isBordered]="true" />
            }
          }
        }
      </ng-container>
    </orvel-grid-layout>
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.list) {
      --orvel-tile-gap: 16px 24px;
    }

    @media (width < 992px) {
      :host {
        --orvel-tile-gap: 16px;
      }
    }

    h2 {
      margin-bottom: var(--orvel-space-12);
    }
  `,
  host: { '[class.list]': 'isList()', '[style.--orvel-tile-width]': 'libraryService.viewWidth()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticesComponent {
  protected readonly libraryService = inject(DocumentLibraryService);

  readonly heading = input('');
  readonly notices = input<readonly NoticeboardItem[]>([]);
  readonly isLoading = input(false);
  readonly cardHeight = input<TileHeightKey>('tile265');

  protected readonly card = { component: TileLibraryComponent };
  protected readonly isList = computed(() => this.libraryService.tileViewType() === TileViewType.List);
}
