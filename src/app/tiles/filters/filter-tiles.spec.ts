import { Tile } from '../model/tile';
import { TileFilterParameters, filterTiles } from './filter-tiles';

const day = (date: number, hour = 0) => new Date(2026, 9, date, hour);

const TILES: Tile[] = [
  { id: 1, title: 'wine', type: 'module', status: 'Unread', dueDate: day(9), tags: ['Bar', 'Wine'] },
  { id: 2, title: 'Fire', type: 'survey', dueDate: day(7, 12), durationMins: 30, learningType: 'video' },
  { id: 3, title: 'Aprons', type: 'module', status: 'Read', dueDate: null, learningType: 'pdf' },
  { id: 4, title: 'Bar and fire', type: 'module', status: 'Unread', dueDate: day(7), durationMins: 31 },
  { id: 5, title: 'Keys' },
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
    {
      what: 'what is due first, and last what is never due',
      parameters: { order: 'dueDate', direction: 'asc' },
      shown: [4, 2, 1, 3, 5],
    },
    {
      what: 'the same turned round',
      parameters: { order: 'dueDate', direction: 'desc' },
      shown: [3, 5, 1, 2, 4],
    },
    {
      what: 'equal keys as they came',
      parameters: { order: 'type', direction: 'desc' },
      shown: [5, 2, 1, 3, 4],
    },
    {
      what: 'capitals before small letters',
      parameters: { order: 'title', direction: 'asc' },
      shown: [3, 4, 2, 5, 1],
    },
  ])('shows $what', ({ parameters, shown }) => {
    expect(filterTiles(TILES, parameters).map(({ id }) => id)).toEqual(shown);
  });

  it('can sort titles without regard to case', () => {
    const tiles = [{ title: 'Banana' }, { title: 'apple' }].map((tile, id) => ({ ...tile, id }));
    const sorted = filterTiles(tiles, { order: 'title', direction: 'asc' }, true);
    expect(sorted.map(({ title }) => title)).toEqual(['apple', 'Banana']);
  });
});
