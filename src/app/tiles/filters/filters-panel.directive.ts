import { Directive, input, output } from '@angular/core';
import { TileFilterParameters } from './filter-tiles';
import { TileFiltersService } from './tile-filters.service';

/**
 * What the filter panels of all lists start from. Each says whose filters it shows and keeps the layout:
 * `imports: [FiltersLayoutComponent], template: filtersTemplate`.
 */
@Directive()
export abstract class FiltersPanelDirective {
  abstract readonly filters: TileFiltersService;
  /** Where the reset button leads back to; to how the list opened, unless a panel says otherwise. */
  initialFilters: TileFilterParameters = {};

  readonly displaySorting = input(true);
  /** Whether the panel lies over the page on wide windows too, and ends with the buttons that close it. */
  readonly displayControls = input(false);
  /** Whether the floating section around the panel is open. A side column doesn't say. */
  readonly display = input<boolean>();
  readonly update = output();
  readonly dismiss = output();
  readonly closed = output();
}
