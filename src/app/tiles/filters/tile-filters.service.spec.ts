import { signal } from '@angular/core';
import { Tile } from '../model/tile';
import { FilterSettings } from './filter-settings';
import { TileFiltersService } from './tile-filters.service';

class ListFiltersService extends TileFiltersService {
  override readonly settings = signal<FilterSettings>({
    filterBloks: ['typeControl', 'tagsControl'],
    order: { createdOn: 'Date' },
  });
}

const tile = (type?: string, ...tags: string[]): Tile => ({ id: 1, title: `${type}`, type, tags });

function openList(...tiles: Tile[]) {
  const service = new ListFiltersService();
  const list = signal(tiles);
  service.tiles = list;
  return { service, list, shown: () => service.filterTiles().map(({ title }) => title) };
}

describe('TileFiltersService', () => {
  it('offers what the tiles say of themselves, once, and opens with the newest first', () => {
    const { service } = openList(tile('survey', 'Wine', 'bar'), tile('module', 'wine'), tile());
    expect(service.filterParameters()).toMatchObject({
      types: [
        { name: 'survey', checked: true },
        { name: 'module', checked: true },
      ],
      tags: [
        { name: 'bar', checked: false },
        { name: 'wine', checked: false },
      ],
      status: [],
      order: 'createdOn',
      direction: 'desc',
    });
  });

  it('keeps the choices over a reload, and shows what is new', () => {
    const { service, list, shown } = openList(tile('survey'), tile('module'));
    service.filter({
      types: [
        { name: 'survey', checked: false },
        { name: 'module', checked: true },
      ],
    });
    expect(shown()).toEqual(['module']);
    list.set([tile('survey'), tile('goal')]);
    expect(shown()).toEqual(['goal']);
  });

  it('counts as applied while anything differs from the start, whatever was tried before', () => {
    const { service, list } = openList(tile('survey'), tile('module'));
    const isApplied = (change: () => void) => {
      change();
      return service.filtersApplied();
    };
    expect(isApplied(() => service.filter({ search: 's' }))).toBe(true);
    expect(isApplied(() => service.filter({ search: undefined }))).toBe(false);
    expect(isApplied(() => list.set([tile('goal')]))).toBe(false);
    expect(isApplied(() => service.filter({ direction: 'asc' }))).toBe(true);
    expect(isApplied(() => service.reset())).toBe(false);
  });
});
