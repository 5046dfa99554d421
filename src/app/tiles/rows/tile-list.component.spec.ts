/*
 * Checks where the focus goes when the focused tile leaves its list: to the heading of the page
 * around it. The test builds that page by hand, puts the rendered list inside, focuses the first
 * tile and then takes it out of the loaded value.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideTexts } from '@app/core/testing';
import { Loaded } from '@app/widgets';
import { of } from 'rxjs';
import { Tile } from '../model/tile';
import { TILE_CARDS_LOADER } from '../wrapper/tile-cards.token';
import { TileListComponent } from './tile-list.component';

// The navigator outlives a test, so the property is deleted again below.
beforeEach(() => void Object.assign(navigator, { userActivation: { hasBeenActive: true } }));
afterEach(() => void Reflect.deleteProperty(navigator, 'userActivation'));

// With 2 tiles one remains afterwards; with 1 the list ends up empty, as slice(1, 1) holds
// nothing.
it.each([2, 1])('leads the keyboard to the page’s title when the first of %i tiles goes', async (count) => {
  const page = document.createElement('main');
  // A heading takes the focus from a script only with a tabindex.
  page.innerHTML = '<h1 tabindex="-1">Required</h1>';
  document.body.append(page);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideTexts(),
      { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
    ],
  });
  const tiles: Tile[] = [
    { id: 1, title: 'Wine', type: 'module' },
    { id: 2, title: 'Tea', type: 'module' },
  ];
  const list = TestBed.runInInjectionContext(() => new Loaded(() => of(tiles.slice(0, count))));
  const fixture = TestBed.createComponent(TileListComponent, {
    bindings: [
      inputBinding('of', () => list),
      inputBinding('heading', () => 'Required'),
      inputBinding('height', () => 'tile300'),
    ],
  });
  // An element outside the document can't be focused.
  page.append(fixture.nativeElement);
  await fixture.whenStable();
  const tile = await vi.waitUntil(() => page.querySelector<HTMLElement>('[tabindex="0"]'));
  tile.focus();
  expect(document.activeElement).toBe(tile);
  list.value.set(tiles.slice(1, count));
  await vi.waitFor(() => expect(document.activeElement).toBe(page.querySelector('h1')));
});
