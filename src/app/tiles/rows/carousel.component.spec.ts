/*
 * Renders the carousel with made-up module tiles and reads back what stands in the row. The table
 * covers how loading, the number of cards, the link to all and paging decide what is shown. The
 * other test changes the cards after the first render and follows one element through it. In both,
 * the loader of the cards answers with a promise, so a test has to wait before it looks.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideTexts, textOf } from '@app/core/testing';
import { MasterTileComponent } from '../master-tile/master-tile.component';
import { Tile } from '../model/tile';
import { TILE_CARDS_LOADER, TileCards } from '../wrapper/tile-cards.token';
import { CarouselComponent } from './carousel.component';

const cards: TileCards = { module: { component: MasterTileComponent } };
const LOADING = 'Loading your content...';
const modules = (count: number) =>
  Array.from({ length: count }, (_, index): Tile => ({ id: index, title: `${index + 1}`, type: 'module' }));

describe('CarouselComponent', () => {
  // Without paging the row is cut at seven, so 10 cards give 1 to 7. Page 2 with a limit of 3
  // takes slice(3, 6): 4, 5 and 6.
  it.each([
    { count: 0, inputs: { loading: true }, shown: [LOADING] },
    { count: 1, inputs: { loading: true }, shown: [LOADING, '1'] },
    { count: 2, shown: ['1', '2'] },
    { count: 3, shown: ['1', '2', '3', 'See all'] },
    { count: 3, inputs: { isVisibleSeeAllLink: false }, shown: ['1', '2', '3'] },
    { count: 10, shown: ['1', '2', '3', '4', '5', '6', '7', 'See all'] },
    { count: 10, inputs: { pagination: { current_page: 2, limit: 3 } }, shown: ['4', '5', '6', 'See all'] },
  ])('shows $shown of $count cards with $inputs', async ({ count, inputs, shown }) => {
    TestBed.configureTestingModule({
      imports: [CarouselComponent],
      providers: [
        provideRouter([]),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve(cards) },
      ],
    });
    await TestBed.compileComponents(); // fetches what the component defers
    // The inputs of the case come last and win. Without the false here, the component would start
    // out loading.
    const values = { cards: modules(count), loading: false, ...inputs };
    const fixture = TestBed.createComponent(CarouselComponent, {
      bindings: Object.entries(values).map(([name, value]) => inputBinding(name, () => value)),
    });
    const places = () =>
      (fixture.nativeElement as HTMLElement).querySelectorAll(
        'orvel-skeleton, orvel-tile-wrapper h3, orvel-tile-view-all',
      );
    await vi.waitFor(() => expect([...places()].map(textOf)).toEqual(shown));
  });

  it('leaves the focus with the item that the user means when another one arrives before it', async () => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve(cards) },
      ],
    });
    const shown = signal(modules(2).slice(1));
    const fixture = TestBed.createComponent(CarouselComponent, {
      bindings: [inputBinding('cards', shown), inputBinding('loading', () => false)],
    });
    await fixture.whenStable();
    // Held from before the change: a tile built anew would leave this element without a sibling,
    // and one reused by its place would read 1.
    const tile = (fixture.nativeElement as HTMLElement).querySelector('orvel-tile-wrapper')!;
    shown.set(modules(2));
    await fixture.whenStable();
    expect(tile.textContent).toContain('2');
    expect(tile.previousElementSibling?.textContent).toContain('1');
  });
});
