import { addDays, startOfDay } from '@app/core';
import { CheckedName } from '@app/widgets';
import { Tile } from '../model/tile';

/** An option, named by the value that the tiles carry. */
export type FilterCheck = CheckedName;

export type SortKey = 'createdOn' | 'dueDate' | 'learningType' | 'title' | 'type';
export type SortDirection = 'asc' | 'desc';

/** What the user wants to see of a list, and in which order. Whatever is unset filters nothing. */
export interface TileFilterParameters {
  search?: string;
  dateFrom?: Date | null;
  /** The whole day counts. */
  dateTo?: Date | null;
  types?: FilterCheck[];
  resourceTypes?: FilterCheck[];
  status?: FilterCheck[];
  tags?: FilterCheck[];
  allergens?: FilterCheck[];
  /** The longest, in minutes. */
  duration?: number;
  preparationTime?: number;
  cookingTime?: number;
  order?: SortKey;
  direction?: SortDirection;
}

export function filterTiles<Item extends Tile>(
  tiles: readonly Item[],
  parameters: TileFilterParameters,
): Item[] {
  const { search, dateFrom, dateTo, duration, preparationTime, cookingTime } = parameters;
  const start = dateFrom && startOfDay(dateFrom);
  const end = dateTo && addDays(startOfDay(dateTo), 1);
  const hasType = isChecked(parameters.types);
  const hasResourceType = isChecked(parameters.resourceTypes);
  const hasStatus = isChecked(parameters.status);
  const hasTag = isAnyChecked(parameters.tags);
  const hasAllergen = isAnyChecked(parameters.allergens);

  return searchTiles(tiles, search).filter(
    (tile) =>
      (!start || (!!tile.dueDate && tile.dueDate >= start)) &&
      (!end || (!!tile.dueDate && tile.dueDate < end)) &&
      (!duration || (tile.durationMins ?? Infinity) <= duration) &&
      (!preparationTime || (tile.prepTime ?? 0) <= preparationTime) &&
      (!cookingTime || (tile.cookingTime ?? 0) <= cookingTime) &&
      hasType(tile.type) &&
      hasResourceType(tile.learningType) &&
      hasStatus(tile.status) &&
      hasTag(tile.tags) &&
      hasAllergen(tile.allergies?.map(({ name }) => name)),
  );
}

export function searchTiles<Item extends Tile>(tiles: readonly Item[], search?: string): readonly Item[] {
  const text = search?.toLowerCase();
  return text ? tiles.filter(({ title }) => title.toLowerCase().includes(text)) : tiles;
}

/** Capitals come before small letters, unless titles ignore them. Without a key the list stays as it is. */
export function sortTiles<Item extends Tile>(
  tiles: readonly Item[],
  order: SortKey | undefined,
  direction: SortDirection = 'asc',
  ignoresCase = false,
): readonly Item[] {
  if (!order) return tiles;
  const keyOf = (tile: Tile) => (ignoresCase && order === 'title' ? tile.title.toLowerCase() : tile[order]);
  const sign = direction === 'desc' ? -1 : 1;
  return tiles.toSorted((first, second) => sign * compareKeys(keyOf(first), keyOf(second)));
}

const checkedNames = (options: FilterCheck[] = []) =>
  new Set(options.filter(({ checked }) => checked).map(({ name }) => name));

/** A tile that doesn't say what it is shows as long as anything is checked. */
function isChecked(options: FilterCheck[] = []): (value?: string | null) => boolean {
  if (!options.length) return () => true;
  const names = checkedNames(options);
  return (value) => (value ? names.has(value) : names.size > 0);
}

/** One of them is enough, in any case. Everything shows as long as nothing is checked. */
function isAnyChecked(options?: FilterCheck[]): (values?: string[] | null) => boolean {
  const names = checkedNames(options);
  return (values) => !names.size || !!values?.some((value) => names.has(value.toLowerCase()));
}

/** What has no key comes last, and first when the order is turned round. */
function compareKeys(first?: Date | string | null, second?: Date | string | null): number {
  if (!first || !second) return Number(!first) - Number(!second);
  if (first < second) return -1;
  return Number(first > second);
}
