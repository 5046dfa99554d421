import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Tile } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { DocumentLibraryService } from '../frame/document-library.service';
import { TileBasicComponent } from './tile-basic.component';

/** What a search has found of one kind, line by line. Nothing at all where it has found nothing. */
@Component({
  selector: 'orvel-found-items',
  imports: [
    GridLayoutComponent,
    LoadingComponent,
    SkeletonComponent,
    TileBasicComponent,
    TileWrapperComponent,
  ],
  template: `
    @let isLoading = list().isLoading();
    @if (isLoading || list().hasFailed() || items().length) {
      <orvel-grid-layout #grid layoutDirection="grid" elementsHeight="tile57" [request]="items()">
        @if (heading()) {
          <h2 grid-header>{{ heading() }}</h2>
        }
        <ng-container ngProjectAs="[elements]">
          @if (isLoading) {
            <orvel-skeleton />
            <orvel-skeleton />
            <orvel-skeleton />
          }
          @for (item of items().slice(0, grid.reach()); track item) {
            <orvel-tile-wrapper [isBordered]="true" [isRead]="libraryService.isRead(item)">
              <orvel-tile-basic [tile]="item" />
            </orvel-tile-wrapper>
          }
        </ng-container>
      </orvel-grid-layout>
      @if (list().hasFailed()) {
        <orvel-loading [of]="list()" />
      }
    }
  `,
  styles: `
    :host {
      --orvel-tile-width: 420px;
      --orvel-tile-gap: 12px 24px;

      display: block;
    }

    orvel-grid-layout {
      margin-bottom: var(--orvel-space-32);
    }

    h2 {
      margin-bottom: var(--orvel-space-12);
    }

    @media (width < 992px) {
      :host {
        --orvel-tile-width: 100%;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FoundItemsComponent {
  protected readonly libraryService = inject(DocumentLibraryService);

  readonly heading = input('');
  readonly list = input.required<Loaded<unknown>>();
  /** None until the list has arrived. */
  readonly items = input.required<readonly Partial<Tile>[]>();
}
