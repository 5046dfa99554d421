/*
 * Checks what HomeMemory brings back after a restart, in another language, after the end of a
 * session and when the device belongs to another sign-in. A restart is played by a new TestBed,
 * whose HomeMemory reads the storage afresh.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { AuthConstants, I18nService, SessionService, StorageService } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { HomeMemory } from './home-memory';

beforeEach(() => vi.useFakeTimers());

/** As after a new start of the app. */
function openMemory(language = 'en'): HomeMemory {
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideTexts()] });
  TestBed.inject(I18nService).useLanguage(language);
  return TestBed.inject(HomeMemory);
}

it('remembers the page until the session ends, also when the app has been closed', async () => {
  // The Date is written with milliseconds and a Z and comes back as a Date. The shift's text has
  // neither and must stay text.
  const tiles = [{ title: 'Wine', dueDate: new Date(2027, 0, 2), shiftStartDate: '2027-01-02T09:00:00' }];
  await openMemory().keep('required', tiles);
  // keep() resolves before anything is written; the write waits for an idle moment, which these
  // timers bring.
  await vi.runAllTimersAsync();

  expect(await openMemory('es').recall('required')).toBeUndefined(); // its texts are English
  const memory = openMemory();
  expect(await memory.recall('required')).toEqual(tiles);

  // Both must be gone: the answers in use and those in the storage.
  TestBed.inject(SessionService).renew();
  expect(await memory.recall('required')).toBeUndefined();
  expect(await openMemory().recall('required')).toBeUndefined();
});

it('leaves the device to whoever has signed in there in another tab', async () => {
  const memory = openMemory();
  const token = { token: 'other', signedInAt: 1 };
  await TestBed.inject(StorageService).set(AuthConstants.AuthTokenStorageKey, token);
  await memory.keep('required', []);
  await vi.runAllTimersAsync();
  expect(await openMemory().recall('required')).toBeUndefined();
});
