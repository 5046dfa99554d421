import { TestBed } from '@angular/core/testing';
import { SessionService } from '@app/core';
import { HomeMemory } from './home-memory';

it('remembers the page until the session ends, also when the app has been closed', async () => {
  vi.useFakeTimers();
  const tiles = [{ title: 'Wine', dueDate: new Date(2027, 0, 2), shiftStartDate: '2027-01-02T09:00:00' }];
  await TestBed.inject(HomeMemory).keep('required', tiles);
  await vi.runAllTimersAsync();

  TestBed.resetTestingModule();
  const memory = TestBed.inject(HomeMemory);
  expect(await memory.recall('required')).toEqual(tiles);

  TestBed.inject(SessionService).renew();
  expect(await memory.recall('required')).toBeUndefined();
  TestBed.resetTestingModule();
  expect(await TestBed.inject(HomeMemory).recall('required')).toBeUndefined();
});
