import { toCheckboxList } from '@app/widgets';
import { Tile } from '../model/tile';
import { FilterCheck, SortDirection, SortKey, TileFilterParameters } from './filter-tiles';

export type FilterBlok =
  | 'searchControl'
  | 'dateControl'
  | 'typeControl'
  | 'resourceTypeControl'
  | 'tagsControl'
  | 'allergensControl'
  | 'durationControl'
  | 'preparationTimeControl'
  | 'cookingTimeControl'
  | 'statusControl'
  | 'orderByControl';

/** A button for one direction of the order. Screen readers say the sign. */
export interface SortArrow {
  direction: SortDirection;
  icon: string;
  sign: string;
}

/** What a list can be filtered and sorted by. */
export interface FilterSettings {
  /** The sections of the panel. The search field is there in any case. */
  filterBloks: readonly FilterBlok[];
  /**
   * The labels of the sort keys; one that is empty can't be chosen. The list opens sorted by the first one; without any
   * it stays as it is.
   */
  order: Partial<Record<SortKey, string>> | null;
  /** The buttons of each sort key, where the usual arrows don't fit. */
  arrows?: readonly SortArrow[];
  /**
   * What sections are called in this list, where their usual name doesn't fit. A search with a name of its own says
   * enough to stand there without headings.
   */
  names?: Partial<Record<'searchControl' | 'tagsControl', string>>;
}

/** How a list opens: with all its options, and nothing filtered out but by the chosen tags. */
export function toFirstParameters(
  tiles: readonly Tile[],
  { filterBloks, order }: FilterSettings,
  chosenTags: readonly string[] = [],
): TileFilterParameters {
  const optionsOf = (
    blok: FilterBlok,
    names: () => (string | null | undefined)[],
    isChecked: (name: string) => boolean = () => true,
  ) => {
    const options = filterBloks.includes(blok) ? names().filter((name) => !!name) : [];
    return toCheckboxList(Object.fromEntries(options.map((name) => [name, isChecked(name!)])));
  };
  const tags = chosenTags.map((tag) => tag.toLowerCase());
  const [firstKey] = Object.keys(order ?? {}) as SortKey[];
  return {
    types: optionsOf('typeControl', () => tiles.map(({ type }) => type)),
    resourceTypes: optionsOf('resourceTypeControl', () => tiles.map(({ learningType }) => learningType)),
    status: optionsOf('statusControl', () => tiles.map(({ status }) => status)),
    tags: optionsOf(
      'tagsControl',
      () => toSortedNames(tiles, (tile) => tile.tags),
      (tag) => tags.includes(tag),
    ),
    allergens: optionsOf(
      'allergensControl',
      () => toSortedNames(tiles, ({ allergies }) => allergies?.map(({ name }) => name)),
      () => false,
    ),
    ...(firstKey && { order: firstKey, direction: firstKey === 'createdOn' ? 'desc' : 'asc' }),
  };
}

const toSortedNames = (tiles: readonly Tile[], namesOf: (tile: Tile) => string[] | null | undefined) =>
  tiles.flatMap((tile) => namesOf(tile)?.map((name) => name.toLowerCase()) ?? []).sort();

/** The user's choices over the options of another list. What is new there stands as it does at first. */
export function mergeFiltersValue(
  saved: TileFilterParameters,
  first: TileFilterParameters,
): TileFilterParameters {
  const merge = (options: FilterCheck[] = [], savedOptions: FilterCheck[] = []) =>
    options.map((option) => savedOptions.find(({ name }) => name === option.name) ?? option);
  return {
    ...first,
    ...saved,
    types: merge(first.types, saved.types),
    resourceTypes: merge(first.resourceTypes, saved.resourceTypes),
    status: merge(first.status, saved.status),
    tags: merge(first.tags, saved.tags),
    allergens: merge(first.allergens, saved.allergens),
  };
}
