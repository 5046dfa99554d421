import { ChangeDetectionStrategy, Component, effect, inject, untracked } from '@angular/core';
import { FiltersLayoutComponent, FiltersPanelDirective, filtersTemplate } from '@app/tiles/components';
import { ScheduleFiltersService } from './schedule-filters.service';

@Component({
  selector: 'orvel-filters-schedule',
  imports: [FiltersLayoutComponent],
  template: filtersTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FiltersScheduleComponent extends FiltersPanelDirective {
  override readonly filters = inject(ScheduleFiltersService);

  constructor() {
    super();
    effect(() => {
      if (this.display()) this.initialFilters = untracked(this.filters.filterParameters);
    });
  }
}
