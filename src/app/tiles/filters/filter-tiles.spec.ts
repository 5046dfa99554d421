import { Tile } from '../model/tile';
import { SortDirection, SortKey, TileFilterParameters, filterTiles, sortTiles } from './filter-tiles';

const day = (date: number, hour = 0) => new Date(2026, 9, date, hour);

const TILES: Tile[] = [
  { id: 1, title: 'wine', type: 'module', status: 'Unread', dueDate: day(9), tags: ['Bar', 'Wine'] },
  { id: 2, title: 'Fire', type: 'survey', dueDate: day(7, 12), durationMins: 30, learningType: 'video' },
  { id: 3, title: 'Aprons', type: 'module', status: 'Read', dueDate: null, learningType: 'pdf' },
  { id: 4, title: 'Bar and fire', type: 'module', status: 'Unread', dueDate: day(7), durationMins: 31 },
  { id: 5, title: 'Keys', tags: null },
];

const only = (...names: string[]) =>
  ['module', 'survey', 'pdf', 'Unread', 'Read', 'bar'].map((name) => ({
    name,
    checked: names.includes(name),
  }));

describe('filterTiles', () => {
  it.each<{ what: string; parameters: TileFilterParameters; shown: number[] }>([
    { what: 'all without parameters, as they come', parameters: {}, shown: [1, 2, 3, 4, 5] },
    { what: 'titles that contain the text in any case', parameters: { search: 'FIRE' }, shown: [2, 4] },
    { what: 'the first day', parameters: { dateFrom: day(9, 18) }, shown: [1] },
    { what: 'the whole last day', parameters: { dateTo: day(7) }, shown: [2, 4] },
    { what: 'checked types, and what has none', parameters: { types: only('survey') }, shown: [2, 5] },
    { what: 'nothing without a checked type', parameters: { types: only() }, shown: [] },
    { what: 'checked kinds of content', parameters: { resourceTypes: only('pdf') }, shown: [1, 3, 4, 5] },
    { what: 'checked statuses, and what has none', parameters: { status: only('Read') }, shown: [2, 3, 5] },
    { what: 'nothing without a checked status', parameters: { status: only() }, shown: [] },
    { what: 'any tag while none is checked', parameters: { tags: only() }, shown: [1, 2, 3, 4, 5] },
    { what: 'checked tags in any case', parameters: { tags: only('bar') }, shown: [1] },
    { what: 'what lasts no longer', parameters: { duration: 30 }, shown: [2] },
  ])('shows $what', ({ parameters, shown }) => {
    expect(filterTiles(TILES, parameters).map(({ id }) => id)).toEqual(shown);
  });
});

describe('sortTiles', () => {
  it.each<{ what: string; order?: SortKey; direction: SortDirection; sorted: number[] }>([
    { what: 'nothing without a key', direction: 'desc', sorted: [1, 2, 3, 4, 5] },
    { what: 'what is never due last', order: 'dueDate', direction: 'asc', sorted: [4, 2, 1, 3, 5] },
    {
      what: 'what is never due first, turned round',
      order: 'dueDate',
      direction: 'desc',
      sorted: [3, 5, 1, 2, 4],
    },
    { what: 'equal keys as they came', order: 'type', direction: 'desc', sorted: [5, 2, 1, 3, 4] },
    { what: 'capitals before small letters', order: 'title', direction: 'asc', sorted: [3, 4, 2, 5, 1] },
  ])('puts $what', ({ order, direction, sorted }) => {
    expect(sortTiles(TILES, order, direction).map(({ id }) => id)).toEqual(sorted);
  });

  it('can sort titles without regard to case', () => {
    const tiles = [{ title: 'Banana' }, { title: 'apple' }].map((tile, id) => ({ ...tile, id }));
    const titles = sortTiles(tiles, 'title', 'asc', true).map(({ title }) => title);
    expect(titles).toEqual(['apple', 'Banana']);
  });
});
