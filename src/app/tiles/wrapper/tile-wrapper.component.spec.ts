/*
 * Renders the wrapper around a stub card and reads the outcome from the DOM. A test first
 * registers its loader with `provideCards` and then calls `showTile`, because the testing module
 * can't be configured any more once a component has been created. Cards are drawn in turns that
 * may come after the fixture is stable, so expectations that depend on them wait with
 * `vi.waitFor`. The stub notes its clicks in `opened`, an array shared by the whole module and
 * emptied before each test.
 */
import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject, firstValueFrom } from 'rxjs';
import { provideTexts, textOf } from '@app/core/testing';
import { AccessibilityIds } from '../model/accessibility-ids';
import { Tile } from '../model/tile';
import { TILE_CARDS_LOADER, TileCards } from './tile-cards.token';
import { TileWrapperComponent } from './tile-wrapper.component';

@Component({
  selector: 'orvel-test-card',
  template: `
    <button [id]="triggerId" (click)="opened.push(tile().title)">{{ tile().title }}</button>
    <button class="favourite">Favourite</button>
  `,
})
class CardComponent {
  readonly tile = input.required<Tile>();
  /**
   * By this id the wrapper finds the button that it clicks when its own box is opened.
   */
  readonly triggerId = AccessibilityIds.masterTileTrigger;
  /**
   * A template sees only members of its class. The field is set when a card is created, by which
   * time the constant further down exists.
   */
  readonly opened = opened;
}

const opened: string[] = [];
const cards: TileCards = { module: { component: CardComponent } };

/**
 * Gives the tile defaults that `tile` may override, and binds each entry of `inputs` to the
 * wrapper's input of that name.
 */
async function showTile(tile: Partial<Tile>, inputs: Record<string, unknown> = {}) {
  const bindings = Object.entries({
    tile: { id: 1, title: 'Fire safety', type: 'module', ...tile },
    ...inputs,
  });
  const fixture = TestBed.createComponent(TileWrapperComponent, {
    bindings: bindings.map(([name, value]) => inputBinding(name, () => value)),
  });
  // Elements outside the document can't take the focus, which the keyboard test needs.
  document.body.append(fixture.nativeElement);
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

function provideCards(load: () => Promise<TileCards>) {
  TestBed.configureTestingModule({
    providers: [provideTexts(), { provide: TILE_CARDS_LOADER, useValue: load }],
  });
}

describe('TileWrapperComponent', () => {
  // Empties the array in place, since the cards hold a reference to this very one.
  beforeEach(() => (opened.length = 0));

  it('shows its title until the cards have come, which are fetched once', async () => {
    // Keeps the loader's promise pending until `next` is called, so the state before the arrival
    // can be looked at.
    const arrival = new Subject<TileCards>();
    const load = vi.fn(() => firstValueFrom(arrival));
    provideCards(load);
    const tiles = [await showTile({}), await showTile({})];
    expect(tiles.map(textOf)).toEqual(['Fire safety', 'Fire safety']);
    expect(tiles[0].querySelector('button')).toBeNull();
    arrival.next(cards);
    await vi.waitFor(() =>
      expect(tiles.map((tile) => tile.querySelector('button')?.textContent)).toEqual([
        'Fire safety',
        'Fire safety',
      ]),
    );
    expect(load).toHaveBeenCalledOnce();
  });

  // The service turns the rejection into `undefined` and still ends the turn. The tile then counts
  // as drawn without cards, which is what `hasFailed` looks for.
  it('says so in the frame when the cards cannot be fetched', async () => {
    provideCards(() => Promise.reject(new Error('offline')));
    const tile = await showTile({});
    await vi.waitFor(() =>
      expect(tile.querySelector('.body--failed')?.textContent).toContain('An error has occurred'),
    );
    expect(tile.querySelector('.body--failed button')).toBeTruthy();
  });

  // An image takes the border from a `module`, unless `isBordered` asks for it, but not from
  // `kiv-staff-working`. `Reserved` strips a tile only together with `isBooking`.
  it.each([
    { tile: { type: 'news' }, marks: '' },
    { tile: { type: 'module' }, marks: 'bordered' },
    { tile: { type: 'module', imageUrl: '/a.png' }, marks: '' },
    { tile: { type: 'module', imageUrl: '/a.png' }, inputs: { isBordered: true }, marks: 'bordered' },
    { tile: { type: 'kiv-staff-working', imageUrl: '/a.png' }, marks: 'bordered' },
    { tile: { type: 'noticeboard', status: 'Read' }, marks: 'bordered read' },
    { tile: { type: 'training-session', isBooking: true, status: 'Reserved' }, marks: 'bordered stripped' },
    { tile: { type: 'training-session', isBooking: true, status: 'Invited' }, marks: 'bordered' },
    { tile: { type: 'training-session', status: 'Reserved' }, marks: 'bordered' },
  ])('marks $tile with $inputs as "$marks"', async ({ tile, inputs, marks }) => {
    provideCards(async () => cards);
    const element = await showTile(tile, inputs);
    await vi.waitFor(() => expect(element.querySelector('.body')).toBeTruthy());
    const classes = [...element.querySelector('.body')!.classList].map((name) => name.replace('body--', ''));
    // Other classes of the box are ignored. The marks are compared in the order of the class list,
    // so `bordered` has to come before `read`.
    expect(classes.filter((name) => ['bordered', 'read', 'stripped'].includes(name)).join(' ')).toBe(marks);
  });

  // A position of 0 gets no badge, just like a missing one. The status is compared in lower case,
  // and a lock outweighs it: `complete` with `isLocked` gives `locked`.
  it.each([
    { tile: {}, badge: '' },
    { tile: { sortOrder: 0 }, badge: '' },
    { tile: { sortOrder: 2, statusValue: 'COMPLETE' }, badge: '2 complete' },
    { tile: { sortOrder: 2, statusValue: 'Unread' }, badge: '2 incomplete' },
    { tile: { sortOrder: 2, statusValue: 'complete', isLocked: true }, badge: '2 locked' },
  ])('numbers $tile with "$badge"', async ({ tile, badge }) => {
    provideCards(async () => cards);
    const position = (await showTile(tile)).querySelector('.position');
    expect(position ? `${position.textContent} ${position.className.split('--')[1]}` : '').toBe(badge);
  });

  // With navigation forbidden, only a card with `staysOnPage` remains a link.
  it.each([
    { kind: 'module', allowNavigation: true, role: 'link' },
    { kind: 'module', allowNavigation: false, role: 'group' },
    { kind: 'document', allowNavigation: false, role: 'link' },
  ])('is a $role for a $kind, navigation allowed: $allowNavigation', async (expected) => {
    const { kind: type, allowNavigation, role } = expected;
    provideCards(async () => ({ ...cards, document: { component: CardComponent, staysOnPage: true } }));
    const tile = await showTile({ type }, { allowNavigation });
    await vi.waitFor(() => expect(tile.querySelector('button')).toBeTruthy());
    expect(tile.querySelector('.body')?.role).toBe(role);
  });

  // Enter on the favourite button bubbles up to the box, but its target is not the box, so nothing
  // opens. In the last case the key goes down on the page's body, so the release on the box has no
  // press to match.
  it.each([
    { presses: ['box'], isLocked: false, opens: true },
    { presses: ['box'], isLocked: true, opens: false },
    { presses: ['favourite'], isLocked: false, opens: false },
    { presses: ['elsewhere', 'release on box'], isLocked: false, opens: false },
  ])('opens by Enter at $presses, locked: $isLocked: $opens', async ({ presses, isLocked, opens }) => {
    provideCards(async () => cards);
    const tile = await showTile({}, { isLocked });
    // The button proves that the tile is drawn. From then on `open` reaches its click without
    // awaiting, so the result can be checked right after the last key.
    await vi.waitFor(() => expect(tile.querySelector('button')).toBeTruthy());
    const box = tile.querySelector<HTMLElement>('.body')!;
    const enter = (type: string) => new KeyboardEvent(type, { key: 'Enter', bubbles: true });
    for (const press of presses) {
      const target =
        press === 'elsewhere'
          ? document.body
          : press === 'favourite'
            ? tile.querySelector<HTMLElement>('.favourite')!
            : box;
      target.focus();
      if (!press.startsWith('release')) target.dispatchEvent(enter('keydown'));
      target.dispatchEvent(enter('keyup'));
    }
    expect(opened).toEqual(opens ? ['Fire safety'] : []);
  });
});
