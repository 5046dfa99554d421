/*
 * Tests the search for colleagues at two points: what is asked for while the user types, and what
 * is remembered when the page is opened again. The server's answers are matched by their full
 * address, so the term and the page number in it are part of what is checked.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { GOING_BACK, SessionService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, textOf, writeInto } from '@app/core/testing';
import { SearchContentComponent } from './search-content.component';
import { SearchMemory } from './search-memory';

/**
 * The length of the name serves as id, which is enough to tell these apart: 9, 10 and 13. Without
 * a next page there is nothing more to show.
 */
const reply = (name: string, next_page: number | null = null) => ({
  employees: [{ id: name.length, full_name: name }],
  pagination: { next_page, total_count: 2 },
});

it('suggests colleagues, and searches for three letters and more once the user has stopped typing', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
  const fixture = TestBed.createComponent(SearchContentComponent);
  const page: HTMLElement = fixture.nativeElement;
  const names = () => [...page.querySelectorAll('.name')].map(textOf);
  await fixture.whenStable();
  answer('/v1/eng/employees/search?page=1&page_size=10', reply('Ana Lopez', 2));
  await fixture.whenStable();
  controlNamed('Show more', page).click();
  answer('/v1/eng/employees/search?page=2&page_size=10', reply('Mei Tanaka'));
  await fixture.whenStable();
  expect(names()).toEqual(['Ana Lopez', 'Mei Tanaka']);

  // Faked for the typing alone, to decide exactly how long each pause is.
  vi.useFakeTimers();
  const field = page.querySelector('input')!;
  const type = (text: string, pauseMs: number) => {
    writeInto(field, text);
    vi.advanceTimersByTime(pauseMs);
    TestBed.tick();
  };
  // Too short to be searched for, however long the pause. The next text is long enough but
  // followed after 500 ms, and just the last one has both the length and the rest of a full
  // second.
  type('ma', 1000);
  type('mar', 500);
  type('marc', 1000);
  // Real time has to be back before the test waits for the page again.
  vi.useRealTimers();
  answer('/v1/eng/employees/search?q=marc&page=1&page_size=10', reply('Marco Bellini'));
  await fixture.whenStable();
  expect(names()).toEqual(['Marco Bellini']);
});

// The remembered term counts when the user goes back within the same session; by the menu or after
// a new session the field starts empty.
it.each([
  { way: 'back', info: GOING_BACK, searched: 'marc' },
  { way: 'by the menu', info: undefined, searched: '' },
  { way: 'back in another session', info: GOING_BACK, isNewSession: true, searched: '' },
])('searches for "$searched" when opened $way', async ({ info, isNewSession, searched }) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'search', component: SearchContentComponent },
        { path: 'profile', children: [] },
      ]),
      provideServer(),
      provideTexts(),
    ],
  });
  const { fixture } = await RouterTestingHarness.create('/profile');
  // Remembered before the session is renewed, so that the third case shows the renewal clearing
  // it.
  TestBed.inject(SearchMemory).term = 'marc';
  if (isNewSession) TestBed.inject(SessionService).renew();
  await TestBed.inject(Router).navigateByUrl('/search', { info });
  await fixture.whenStable();
  // An empty term adds no q to the address at all, while 'marc' adds 'q=marc&'.
  answer(
    `/v1/eng/employees/search?${searched && `q=${searched}&`}page=1&page_size=10`,
    reply('Marco Bellini'),
  );
  expect(fixture.nativeElement.querySelector('input').value).toBe(searched);
});
