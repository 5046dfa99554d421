/*
 * Checks the list of companies whose records can be copied, down to the address that each press
 * posts to. The list is answered with one made-up hotel for each path given, so a test knows its
 * rows by number: the second path belongs to Hotel 1. What matters is that a record is sent once
 * at a time and leaves the list after success alone.
 */
import { TestBed } from '@angular/core/testing';
import { NotificationService, SessionService } from '@app/core';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  useSettings,
} from '@app/core/testing';
import { ShareTrainingRecordsComponent } from './share-training-records.component';

const LIST = '/v1/lxp/share-training-records';

describe('ShareTrainingRecordsComponent', () => {
  useSettings({ apiEndpoint: 'https://learning.test' });

  async function open(...paths: string[]) {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const fixture = TestBed.createComponent(ShareTrainingRecordsComponent);
    await fixture.whenStable();
    answer(
      LIST,
      paths.map((path, index) => ({ company_name: `Hotel ${index}`, copy_training_url: path })),
    );
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const rows = () => [...page.querySelectorAll('button')].map(textOf);
    return { fixture, page, rows };
  }

  // The prefix /api goes, then a single slash at the end, and one slash is put in front. So
  // '/v1/copy/7//' keeps one of its two last slashes, and '.other.example/x' becomes a path
  // instead of lengthening the host's name.
  it.each([
    { path: '/api/v1/copy/7/', posted: '/v1/copy/7' },
    { path: '/v1/copy/7//', posted: '/v1/copy/7/' },
    { path: '/apiary/7', posted: '/ary/7' },
    { path: '.other.example/x', posted: '/.other.example/x' },
  ])('posts to $posted of the learning service for $path', async ({ path, posted }) => {
    const { page } = await open(path);
    controlNamed('Copy learning records from Hotel 0', page).click();
    answer(`https://learning.test${posted}`, null);
  });

  it('copies each record once, and again only after a failure', async () => {
    const { fixture, page, rows } = await open('/a', '/b', '/c');
    const row = controlNamed<HTMLButtonElement>('Copy learning records from Hotel 1', page);
    row.click();
    await fixture.whenStable();
    // Pressed while the first request is out: no second one may follow.
    row.click();
    refuse('/b');
    await fixture.whenStable();
    // After the refusal the row is free again, so this press does send.
    row.click();
    answer('/b', null);
    await fixture.whenStable();
    expect(rows()).toEqual(['Copy learning records from Hotel 0', 'Copy learning records from Hotel 2']);
    const { notifications } = TestBed.inject(NotificationService).notifier;
    // Three presses but two messages, since the one in between was ignored.
    expect(notifications.map(({ type }) => type)).toEqual(['error', 'success']);

    controlNamed('Copy learning records from Hotel 2', page).click();
    TestBed.inject(SessionService).renew();
    expect(() => refuse('/c')).toThrow('cancelled'); // the next user hears nothing of it
  });
});
