import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FiltersLayoutComponent, FiltersPanelDirective, filtersTemplate } from '@app/tiles/components';
import { LearningFiltersService } from './learning-filters.service';

@Component({
  selector: 'orvel-filters-learning',
  imports: [FiltersLayoutComponent],
  template: filtersTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FiltersLearningComponent extends FiltersPanelDirective {
  override readonly filters = inject(LearningFiltersService);
}
