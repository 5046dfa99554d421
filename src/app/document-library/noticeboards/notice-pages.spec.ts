import { TestBed } from '@angular/core/testing';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { noticeReply, openLibrary, provideLibraryPages } from '../testing/library-pages';

beforeEach(() =>
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] }),
);

const categories = [
  { id: 2, title: 'Fire', unread_items: 2, signoff_required: 1 },
  { id: null, title: 'Others' },
];
const kitchen = { subcategory_id: 21, subcategory: 'Kitchen' };
const notices = [
  noticeReply({ id: 1, title: 'Ways out', description: '<p>Over the <b>garden</b></p>' }),
  noticeReply({ id: 2, title: 'Wood oven', ...kitchen, signoff_required: true }),
  noticeReply({ id: 3, title: 'Fryer', ...kitchen, status: 'unread', due_date: '2024-06-05' }),
  noticeReply({ id: 4, title: 'Alarms', due_date: '2024-06-04', status: 'Read' }),
  noticeReply({ id: 5, title: 'Car park', category_id: null, category: null }),
];

async function openCategory(id: number) {
  const library = await openLibrary(`/noticeboards/categories/${id}`);
  answer('/v1/lxp/category', categories);
  answer('/v1/lxp/noticeboard', notices);
  return library;
}

it.each([
  {
    id: 2,
    title: 'Fire',
    parts: ['Kitchen', 'Unread (1)', 'requiring sign off (1)'],
    shown: ['Alarms', 'Ways out'],
  },
  { id: -1, title: 'Others', parts: [], shown: ['Car park'] },
])(
  'shows the category $id with its parts, what is due first at the top',
  async ({ id, title, parts, shown }) => {
    const { texts } = await openCategory(id);
    expect(await texts('h2')).toEqual([title]);
    expect(await texts('orvel-category-tile :is(h3, p)')).toEqual(parts);
    expect(await texts('orvel-tile-library-list h3')).toEqual(shown);
  },
);

it.each([
  { text: 'GARDEN ', shown: ['Ways out'] },
  { text: 'o', shown: ['Wood oven', 'Ways out'] },
  { text: '<p', shown: [] },
])('finds $shown by "$text" in the whole category', async ({ text, shown }) => {
  const { search, texts } = await openCategory(2);
  await texts('h2');
  search(text);
  expect((await texts('orvel-tile-library-list h3')).sort()).toEqual(shown.sort());
  expect(await texts('orvel-category-tile')).toEqual([]);
});

it.each([
  { way: '/document-library/noticeboards/7', kept: 'oven' },
  { way: '/document-library/certificates', kept: '' },
  { way: '/home', kept: '' },
])('finds the search "$kept" after a look at $way', async ({ way, kept }) => {
  const { open, page, search, settle } = await openCategory(2);
  await settle();
  search('oven');
  await open(way);
  await open('/document-library/noticeboards/categories/2');
  expect(page().querySelector('input')!.value).toBe(kept);
});

it('opens another category without the search in the last one', async () => {
  const { open, page, search, settle, texts } = await openCategory(2);
  await settle();
  search('oven');
  await open('/document-library/noticeboards/categories/-1');
  answer('/v1/lxp/noticeboard', notices);
  expect(await texts('orvel-tile-library-list h3')).toEqual(['Car park']);
  expect(page().querySelector('input')!.value).toBe('');
});

it('asks again for notices that could not be fetched', async () => {
  const { page, settle, texts } = await openLibrary('/noticeboards/subcategory/21?title=100%2525%20heat');
  refuse('/v1/lxp/noticeboard');
  await settle();
  controlNamed('Try again', page()).click();
  answer('/v1/lxp/noticeboard', notices);
  expect(await texts('h2')).toEqual(['100% heat']);
  expect(await texts('orvel-tile-library-list h3')).toEqual(['Fryer', 'Wood oven']);
});

it('has its title, too, after another try', async () => {
  const { page, settle, texts } = await openLibrary('/noticeboards/categories/2');
  refuse('/v1/lxp/category');
  refuse('/v1/lxp/noticeboard');
  await settle();
  controlNamed('Try again', page()).click();
  answer('/v1/lxp/noticeboard', notices);
  await settle();
  answer('/v1/lxp/category', categories);
  expect(await texts('h2')).toEqual(['Fire']);
});

it('searches for notices of all categories once the user has stopped typing', async () => {
  const { search, texts } = await openLibrary('/noticeboard');
  answer('/v1/lxp/category', categories);
  expect(await texts('orvel-category-tile h3')).toEqual(['Fire', 'Others']);

  const find = async (text: string, found: object[]) => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });
    search(`${text}...`);
    vi.advanceTimersByTime(400);
    search(text);
    vi.advanceTimersByTime(500);
    TestBed.tick();
    vi.useRealTimers();
    answer(`/v1/lxp/noticeboard?search=${text}`, found);
  };
  await find('o', notices);
  expect(await texts('orvel-notices h2')).toEqual(['Fire']);
  expect(await texts('orvel-notices:first-of-type h3')).toEqual(['Ways out', 'Wood oven', 'Fryer', 'Alarms']);
  await find('x', []);
  expect(await texts('h2')).toEqual(['No Noticeboard found.']);
  search('');
  expect(await texts('orvel-category-tile h3')).toEqual(['Fire', 'Others']);
});
