import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { FilteredPageComponent, GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { SkeletonComponent, TryAgainComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent } from '@app/widgets/components';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { DocumentLibraryService } from '../frame/document-library.service';
import { LibraryHeaderComponent } from '../frame/library-header.component';
import { RecipeCardService } from './recipe-card.service';
import { RecipeFilterService } from './recipe-filter.service';
import { RecipeFiltersComponent } from './recipe-filters.component';

/** All recipes of the operator's kitchens. */
@Component({
  selector: 'orvel-recipe-book',
  imports: [
    EmptyStateComponent,
    FilteredPageComponent,
    GridLayoutComponent,
    I18nPipe,
    LibraryHeaderComponent,
    RecipeFiltersComponent,
    SkeletonComponent,
    TileWrapperComponent,
    TryAgainComponent,
  ],
  template: `
    <orvel-filtered-page
      #page
      emptyImageUrl="/assets/images/shared/empty-state/recipes.png"
      emptyTitle="recipe-book.empty-data.title"
      emptySubtitle="recipe-book.empty-data.subtitle"
      [list]="recipes"
      [filters]="filters"
      [filterPanel]="filterPanel"
    >
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab" />
      <ng-template #filterPanel let-display let-isWanted="isWanted">
        @defer (when isWanted; prefetch on idle) {
          <orvel-recipe-filters [display]="display" (closed)="page.showFilters()" />
        } @error {
          <orvel-try-again />
        }
      </ng-template>

      @let tiles = filters.filterTiles();
      <h2 class="visually-hidden">{{ 'menu.document.recipe-book' | i18n }}</h2>
      <orvel-grid-layout
        #grid
        layoutDirection="grid"
        elementsHeight="tile265"
        [request]="filters.filterParameters()"
        [style.--orvel-tile-width]="libraryService.tileWidth()"
      >
        <ng-container ngProjectAs="[elements]">
          @for (tile of tiles.slice(0, grid.reach()); track tile.id) {
            <orvel-tile-wrapper [tile]="tile" [navigationOption]="RecipeBook" />
          }
          @if (!recipes.value()) {
            <orvel-skeleton />
            <orvel-skeleton />
            <orvel-skeleton />
          }
        </ng-container>
      </orvel-grid-layout>
      @if (recipes.value() && !tiles.length) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/search-folder.png"
          title="recipe-book.empty-data-filter.title"
          subtitle="recipe-book.empty-data-filter.subtitle"
        />
      }
    </orvel-filtered-page>
  `,
  providers: [RecipeFilterService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecipeBookComponent {
  private readonly recipeCardService = inject(RecipeCardService);
  protected readonly filters = inject(RecipeFilterService);
  protected readonly libraryService = inject(DocumentLibraryService);

  protected readonly RecipeBook = NavigationLinks.RecipeBook;
  protected readonly activeTab = DocumentLibraryTab.RecipeBook;
  protected readonly recipes = new Loaded(() => this.recipeCardService.getRecipeCardTiles());

  constructor() {
    this.filters.tiles = this.recipes.value;
  }
}
