/*
 * Checks which list a HomeAnswer shows when the remembered one and the service's answer come in
 * different orders, in parts or with a failure. openList() puts a promise in place of the device's
 * memory and an observable in place of the service, so a test decides what comes first.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { Observable, Subject, concat, defer, of, throwError } from 'rxjs';
import { HomeAnswer } from './home-answer';
import { HomeMemory } from './home-memory';

function openList(
  recalled: Promise<string[] | undefined>,
  answer$: Observable<string[]>,
): HomeAnswer<string[]> {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  vi.spyOn(TestBed.inject(HomeMemory), 'recall').mockReturnValue(recalled);
  const list = TestBed.runInInjectionContext(() => new HomeAnswer('required', signal(true), () => answer$));
  TestBed.tick();
  return list;
}

it.each([
  { former: ['Wine', 'Tea'], firstPart: ['Wine', 'Tea'] },
  { former: [], firstPart: ['Shift'] },
  { former: undefined, firstPart: ['Shift'] },
])('shows $firstPart while a list that was $former comes in parts', async ({ former, firstPart }) => {
  const recalled = Promise.resolve(former);
  const parts = new Subject<string[]>();
  const list = openList(recalled, parts);
  // The constructor attached its then() to this promise first, so the remembered list is set
  // before the test goes on.
  await recalled;

  parts.next(['Shift']);
  expect(list.shown()).toEqual(firstPart);
  parts.next(['Shift', 'Tea']);
  parts.complete();
  expect(list.shown()).toEqual(['Shift', 'Tea']);
});

it('keeps an answer that is there before the memory of the device', async () => {
  const recalled = Promise.resolve(['Wine']);
  const list = openList(recalled, of(['Shift']));
  await recalled;
  expect(list.shown()).toEqual(['Shift']);
});

it('leaves out what has failed, not what is new, but only after a change by the user', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const lost$ = throwError(() => new HttpErrorResponse({}));
  const part$ = concat(of(['Shift']), lost$);
  // Taken in turn by the opening, reload() and the two renew() calls. The failed reload leaves
  // ['Wine', 'Shift'] in place, the first renewal takes ['Shift'] in spite of its failure, and the
  // second brings nothing and leaves that.
  const answers = [of(['Wine', 'Shift']), part$, part$, lost$];
  const list = openList(
    Promise.resolve(undefined),
    defer(() => answers.shift()!),
  );
  list.reload();
  expect(list.shown()).toEqual(['Wine', 'Shift']);
  list.renew();
  list.renew();
  expect(list.hasFailed()).toBe(true);
  expect(list.shown()).toEqual(['Shift']);
});
