import { TestBed } from '@angular/core/testing';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { openLibrary, provideLibraryPages } from '../testing/library-pages';

const DOWNLOADS = '/v1/lxp/module_downloads';

beforeEach(() =>
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] }),
);

it.each([
  { address: '/module-downloads', path: DOWNLOADS, empty: 'No module downloads available' },
  { address: '/certificates', path: '/v1/lxp/module_certificates', empty: 'No certificates available' },
])('tells a failure from "$empty"', async ({ address, path, empty }) => {
  const { page, texts } = await openLibrary(address);
  expect(await texts('orvel-skeleton')).toHaveLength(3);
  refuse(path);
  expect(await texts('h2, orvel-input')).toEqual(['An error has occurred']);
  controlNamed('Try again', page()).click();
  await texts('orvel-skeleton');
  answer(path, []);
  expect(await texts('h2, orvel-input')).toEqual([empty]);
});

it('shows all certificates, however little is known of one of them', async () => {
  vi.spyOn(console, 'error').mockReturnValue(); // one of them can't be read
  const { texts } = await openLibrary('/certificates');
  const file = { type: 'certificate', url: 'https://files.test/' };
  answer('/v1/lxp/module_certificates', [{ ...file, name: 'Wine.pdf' }, { ...file, name: null }, null]);
  expect(await texts('h3')).toEqual(['Wine.pdf', '']);
});

it('finds downloads by their names, and marks those that have been read', async () => {
  const { search, texts } = await openLibrary('/module-downloads');
  const file = (name: string, status: string) => ({
    name,
    status,
    type: 'download',
    url: 'https://files.test/',
  });
  answer(DOWNLOADS, [file('Menú.pdf', 'READ'), file('Plan.zip', 'Unread'), file('PLATES.png', 'Read')]);
  expect(await texts('h3')).toEqual(['Menú.pdf', 'Plan.zip', 'PLATES.png']);
  expect(await texts('.body--read h3')).toEqual(['Menú.pdf', 'PLATES.png']);

  const find = (text: string) => {
    search(text);
    return texts('h3, orvel-empty-state');
  };
  expect(await find('PLA')).toEqual(['Plan.zip', 'PLATES.png']);
  expect(await find('MENU\u0301')).toEqual(['Menú.pdf']);
  expect(await find('soup')).toEqual([]);
  expect(await find('')).toEqual(['Menú.pdf', 'Plan.zip', 'PLATES.png']);
});
