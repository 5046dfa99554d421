import { Injectable, signal } from '@angular/core';
import { FilterSettings, TileFiltersService } from '@app/tiles';

/** The filters of completed items. A new list begins with all of them. */
@Injectable()
export class CompletedFiltersService extends TileFiltersService {
  override readonly settings = signal<FilterSettings>({
    filterBloks: ['searchControl', 'dateControl', 'typeControl', 'orderByControl'],
    order: { dueDate: 'tiles.filter.order-by.date', type: 'tiles.filter.order-by.type' },
  });
  protected override readonly keepsChoices = false;
}
