import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FiltersLayoutComponent, FiltersPanelDirective, filtersTemplate } from '@app/tiles/components';
import { CompletedFiltersService } from './completed-filters.service';

@Component({
  selector: 'orvel-completed-filters',
  imports: [FiltersLayoutComponent],
  template: filtersTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedFiltersComponent extends FiltersPanelDirective {
  override readonly filters = inject(CompletedFiltersService);
}
