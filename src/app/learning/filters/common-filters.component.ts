import { ChangeDetectionStrategy, Component, effect, inject, untracked } from '@angular/core';
import { FiltersLayoutComponent, FiltersPanelDirective, filtersTemplate } from '@app/tiles/components';
import { CommonFiltersService } from './common-filters.service';

@Component({
  selector: 'orvel-common-filters',
  imports: [FiltersLayoutComponent],
  template: filtersTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CommonFiltersComponent extends FiltersPanelDirective {
  override readonly filters = inject(CommonFiltersService);

  constructor() {
    super();
    // Over the list, its reset button undoes what was changed since the panel was opened.
    effect(() => {
      if (this.display()) this.initialFilters = untracked(this.filters.filterParameters);
    });
  }
}
