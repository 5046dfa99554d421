import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { EMPTY, NEVER, Observable, concat, of, throwError } from 'rxjs';
import { Loaded } from './loaded';

const lost$ = throwError(() => new HttpErrorResponse({}));

function load(...answers: Observable<string[]>[]): Loaded<string[]> {
  const loaded = TestBed.runInInjectionContext(() => new Loaded(() => answers.shift()!));
  TestBed.tick();
  return loaded;
}

it.each([
  { answer: 'nothing yet', answer$: NEVER, shown: undefined, isEmpty: false, hasFailed: false },
  { answer: 'an empty list', answer$: of([]), shown: [], isEmpty: true, hasFailed: false },
  {
    answer: 'a part',
    answer$: concat(of(['Soup']), lost$),
    shown: ['Soup'],
    isEmpty: false,
    hasFailed: false,
  },
  { answer: 'no part', answer$: concat(of([]), lost$), shown: [], isEmpty: false, hasFailed: true },
  { answer: 'no answer', answer$: EMPTY, shown: undefined, isEmpty: false, hasFailed: true },
])('tells $answer from the others', ({ answer$, shown, isEmpty, hasFailed }) => {
  const list = load(answer$);
  expect([list.value(), list.isEmpty(), list.hasFailed()]).toEqual([shown, isEmpty, hasFailed]);
});

it('keeps what it shows until another answer is whole', () => {
  const list = load(of(['Soup']), concat(of([]), lost$), concat(of([]), NEVER), of([], ['Fish']));
  for (const shown of [['Soup'], ['Soup'], ['Fish']]) {
    list.reload();
    expect([list.value(), list.hasFailed()]).toEqual([shown, false]);
  }
});
