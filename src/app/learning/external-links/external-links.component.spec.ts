/*
 * Walks the external links page through its outcomes in one test: loading, failure, retry, a
 * partial answer and an empty list. Each stage is read from the elements on the page, and toasts
 * are checked separately.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
  useFeatures,
} from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { ExternalLinksComponent } from './external-links.component';

const LINKS = '/v1/lxp/external-links';
const MORE_LINKS = '/v1/eng/external_links';

it('tells links, a failure and an empty list apart', async () => {
  // Stands in for the loader of the tile cards and gives none, so the test does not depend on
  // them.
  const cards = { provide: TILE_CARDS_LOADER, useValue: async () => ({}) };
  TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts(), cards] });
  useFeatures('zuno');
  // Makes a new page each time, so that the settings chosen just before it apply to its requests.
  const open = async () => {
    const fixture = TestBed.createComponent(ExternalLinksComponent);
    const page = fixture.nativeElement as HTMLElement;
    const shown = async () => {
      await fixture.whenStable();
      const elements = page.querySelectorAll('orvel-skeleton, orvel-empty-state h2, orvel-tile-wrapper');
      return [...elements].map(textOf);
    };
    // Three entries without text are the placeholders shown before a reply.
    expect(await shown()).toEqual(['', '', '']);
    return { page, shown };
  };

  const { page, shown } = await open();
  refuse(LINKS);
  expect(await shown()).toEqual(['An error has occurred']);
  controlNamed('Try again', page).click();
  answer(LINKS, { results: [{ title: 'Rates' }, { title: 'Offers' }] });
  expect(await shown()).toEqual(['Rates', 'Offers']);

  // The page itself has told of the complete failure, so no toast was due.
  expect(toasts()).toEqual([]);
  useFeatures('zuno', 'engagement');
  // One service answers and the other fails: the links stay on the page, and only the toast tells
  // that some are missing.
  const incomplete = await open();
  answer(LINKS, { results: [{ title: 'Rates' }] });
  refuse(MORE_LINKS);
  expect(await incomplete.shown()).toEqual(['Rates']);
  expect(toasts()).toEqual(['common.error']);

  useFeatures('zuno');
  const empty = await open();
  answer(LINKS, { results: [] });
  expect(await empty.shown()).toEqual(['No external links available']);
});
