import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FiltersLayoutComponent, FiltersPanelDirective, filtersTemplate } from '@app/tiles/components';
import { RecipeFilterService } from './recipe-filter.service';

@Component({
  selector: 'orvel-recipe-filters',
  imports: [FiltersLayoutComponent],
  template: filtersTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecipeFiltersComponent extends FiltersPanelDirective {
  override readonly filters = inject(RecipeFilterService);
}
