import { Injectable, computed, signal } from '@angular/core';
import { TileFiltersService } from '@app/tiles';
import { FiltersGroupType, filtersGroupConfig } from './filters-group';

/** The filters of the required, recommended and favourite items. */
@Injectable()
export class CommonFiltersService extends TileFiltersService {
  readonly filtersGroupType = signal(FiltersGroupType.Required);
  override readonly settings = computed(() => filtersGroupConfig[this.filtersGroupType()]);
}
