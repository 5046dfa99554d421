import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { Subject } from 'rxjs';
import { HomeAnswer } from './home-answer';
import { HomeMemory } from './home-memory';

it.each([
  { former: ['Wine', 'Tea'], firstPart: ['Wine', 'Tea'] },
  { former: [], firstPart: ['Shift'] },
  { former: undefined, firstPart: ['Shift'] },
])('shows $firstPart while a list that was $former comes in parts', async ({ former, firstPart }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const recalled = Promise.resolve(former);
  vi.spyOn(TestBed.inject(HomeMemory), 'recall').mockReturnValue(recalled);
  const parts = new Subject<string[]>();
  const list = TestBed.runInInjectionContext(() => new HomeAnswer('required', signal(true), () => parts));
  TestBed.tick();
  await recalled;

  parts.next(['Shift']);
  expect(list.shown()).toEqual(firstPart);
  parts.next(['Shift', 'Tea']);
  parts.complete();
  expect(list.shown()).toEqual(['Shift', 'Tea']);
});
