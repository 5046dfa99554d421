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
    // Only wide windows set `display`: on phones the button that would cancel resets all.
    effect(() => {
      if (this.display()) this.initialFilters = untracked(this.filters.filterParameters);
    });
  }
}
