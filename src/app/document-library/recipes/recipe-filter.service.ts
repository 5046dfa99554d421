import { Injectable, signal } from '@angular/core';
import { FilterSettings, TileFiltersService } from '@app/tiles';

/** The filters of the recipe book. Checking an allergen shows the recipes that contain it. */
@Injectable()
export class RecipeFilterService extends TileFiltersService {
  override readonly settings = signal<FilterSettings>({
    filterBloks: [
      'searchControl',
      'tagsControl',
      'allergensControl',
      'preparationTimeControl',
      'cookingTimeControl',
      'orderByControl',
    ],
    order: { title: 'recipe-cards.name' },
    arrows: [
      { direction: 'desc', icon: 'sort-desc', sign: '↓' },
      { direction: 'asc', icon: 'sort-asc', sign: '↑' },
    ],
    names: { searchControl: 'recipe-cards.search-by-recipe-name', tagsControl: 'common.type' },
  });
  protected override readonly ignoresCase = true;
}
