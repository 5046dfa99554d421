import { Signal, computed, linkedSignal, signal } from '@angular/core';
import { Tile } from '../model/tile';
import { FilterSettings, mergeFiltersValue, toFirstParameters } from './filter-settings';
import { TileFilterParameters, filterTiles, searchTiles, sortTiles } from './filter-tiles';

/** What the user wants to see of a screen's list. The screen provides the service, so both end together. */
export abstract class TileFiltersService<Item extends Tile = Tile> {
  /** The whole list: the screen puts its own signal here. */
  tiles: Signal<readonly Item[] | undefined> = signal([]);
  abstract readonly settings: Signal<FilterSettings>;
  /** Whether the user's choices outlast a reload of the list. */
  protected readonly keepsChoices: boolean = true;

  /** Titles are sorted without regard to capitals. */
  protected readonly ignoresCase: boolean = false;
  /** The tags that the list opens with. */
  protected readonly chosenTags: Signal<readonly string[]> = signal([]);

  readonly firstParameters = computed(() =>
    toFirstParameters(this.tiles() ?? [], this.settings(), this.chosenTags()),
  );
  readonly filterParameters = linkedSignal<TileFilterParameters, TileFilterParameters>({
    source: this.firstParameters,
    computation: (first, previous) =>
      previous && this.keepsChoices && previous.value !== previous.source
        ? mergeFiltersValue(previous.value, first)
        : first,
  });
  readonly filtersApplied = computed(() => !isSame(this.filterParameters(), this.firstParameters()));
  private readonly order = computed(() => this.filterParameters().order);
  private readonly direction = computed(() => this.filterParameters().direction);
  // Only the search is done for each letter: a phone takes long to sort ten thousand tiles, and to ask them all else.
  protected readonly sortedTiles = computed(() =>
    sortTiles(this.tiles() ?? [], this.order(), this.direction(), this.ignoresCase),
  );
  private readonly choices = computed(() => ({ ...this.filterParameters(), search: undefined }), {
    equal: isSame,
  });
  private readonly chosenTiles = computed(() => filterTiles(this.sortedTiles(), this.choices()));
  /** What is left of the list, in the user's order. */
  readonly filterTiles = computed(() => searchTiles(this.chosenTiles(), this.filterParameters().search));

  /** What the change doesn't name stays as it is. */
  filter(change: TileFilterParameters): void {
    this.filterParameters.update((parameters) => ({ ...parameters, ...change }));
  }

  /** Goes back to earlier parameters, or to how the list opened. */
  reset(earlier: TileFilterParameters = {}): void {
    this.filterParameters.set(mergeFiltersValue(earlier, this.firstParameters()));
  }
}

const isSame = (one: TileFilterParameters, other: TileFilterParameters) =>
  JSON.stringify(one) === JSON.stringify(other);
