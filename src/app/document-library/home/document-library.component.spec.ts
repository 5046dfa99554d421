import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts, refuse } from '@app/core/testing';
import { noticeReply, openLibrary, provideLibraryPages } from '../testing/library-pages';

beforeEach(() =>
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] }),
);

afterEach(() => vi.useRealTimers());

it('searches in downloads, certificates and notices, each by itself', async () => {
  const { page, search, settle, texts } = await openLibrary('');
  refuse('/v1/lxp/category');
  expect(await texts('orvel-category-tile')).toEqual(['Module downloads', 'Certificates']);

  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });
  const type = (text: string, pauseMs: number) => {
    search(text);
    vi.advanceTimersByTime(pauseMs);
    TestBed.tick();
  };
  type('fi ', 1000);
  type(' fir', 900);
  type(' fire', 1000);
  vi.useRealTimers();

  expect(page().querySelector('orvel-category-tile')).toBeNull();
  answer('/v1/lxp/module_downloads?search=%20fire', []);
  refuse('/v1/lxp/module_certificates?search=%20fire');
  answer('/v1/lxp/noticeboard?search=%20fire', [
    noticeReply({ id: 1, title: 'Ways out' }),
    noticeReply({ id: 2, title: 'Wood oven', category: 'Kitchen', signoff_required: true }),
    noticeReply({ id: 3, title: 'Alarms' }),
  ]);
  TestBed.inject(HttpTestingController).verify();
  await settle();
  expect(await texts('orvel-found-items :is(h2, h3)')).toEqual([
    'Certificates',
    'An error has occurred',
    ...['Fire', 'Ways out', 'Alarms'],
    ...['Kitchen', 'Wood oven'],
  ]);
});
