/*
 * Types a series of texts with pauses into the field and checks which searches come out.
 */
import { outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts, writeInto } from '@app/core/testing';
import { TypesearchComponent } from './typesearch.component';

it('searches for what the field holds once the user has stopped typing', async () => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const searches: string[] = [];
  const fixture = TestBed.createComponent(TypesearchComponent, {
    bindings: [outputBinding<string>('onSearch', (text) => searches.push(text))],
  });
  await fixture.whenStable();
  vi.useFakeTimers();
  const field = fixture.nativeElement.querySelector('input[type=search]');
  // "ma" is too short to start a search. "mar" starts the wait of 700 ms, and "m", typed after
  // 500, doesn't restart it; 200 later the search goes out with what the field holds by then, "m".
  for (const { text, pauseMs } of [
    { text: 'ma', pauseMs: 700 },
    { text: 'mar', pauseMs: 500 },
    { text: 'm', pauseMs: 200 },
    { text: 'mar', pauseMs: 700 }, // the same as before, but the list is that of "m"
    { text: '', pauseMs: 700 },
  ]) {
    writeInto(field, text);
    vi.advanceTimersByTime(pauseMs);
  }
  vi.useRealTimers();
  expect(searches).toEqual(['m', 'mar', '']);
});
