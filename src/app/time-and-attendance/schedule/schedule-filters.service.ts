import { Injectable, computed, signal } from '@angular/core';
import { FilterSettings, TileFiltersService, filterTiles } from '@app/tiles';
import { ScheduleEntry } from './build-schedule';

/** What the user wants to see of the schedule. */
@Injectable()
export class ScheduleFiltersService extends TileFiltersService<ScheduleEntry> {
  override readonly settings = signal<FilterSettings>({
    filterBloks: ['searchControl', 'dateControl', 'typeControl', 'statusControl', 'orderByControl'],
    order: { dueDate: '', type: 'tiles.filter.order-by.type' },
  });
  /** Shifts and others without a status can't be filtered by it. */
  override readonly filterTiles = computed(() => {
    const { status = [], ...parameters } = this.filterParameters();
    const withoutStatus = { name: '', checked: true };
    return filterTiles(this.sortedTiles(), { ...parameters, status: [...status, withoutStatus] });
  });
}
