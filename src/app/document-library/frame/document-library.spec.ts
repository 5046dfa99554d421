import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { SettingsService } from '@app/core';
import { operatorProducts, provideTexts, useFeatures } from '@app/core/testing';
import { DocumentLibraryTab, buildDocumentLibraryTabs } from './document-library-tabs';
import { DocumentLibrarySearchKey, DocumentLibraryService } from './document-library.service';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

// The active tab stands in brackets.
it.each([
  { on: ['noticeboardCategories', 'recipeCards'], kivEnabled: true, tabs: '' },
  { on: ['zuno'], kivEnabled: false, tabs: 'ModuleDownloads [Certificates]' },
  {
    on: ['zuno', 'noticeboardCategories', 'recipeCards'],
    kivEnabled: true,
    tabs: 'Noticeboard ModuleDownloads RecipeBook [Certificates] Documents',
  },
])('offers the sections "$tabs" with $on', ({ on, kivEnabled, tabs }) => {
  const settings = TestBed.inject(SettingsService);
  useFeatures(...on);
  settings.setProducts(operatorProducts({ kivEnabled }), false);
  const built = buildDocumentLibraryTabs(settings, DocumentLibraryTab.Certificates);
  expect(built.map(({ active, key }) => (active ? `[${key}]` : key)).join(' ')).toBe(tabs);
});

const category = (fields = {}) => ({
  id: 4,
  title: 'Kitchen',
  backgroundURL: '',
  unreadItems: 0,
  signoffRequiredItems: 0,
  ...fields,
});

it.each([
  { unreadItems: 0, signoffRequiredItems: 0, lines: [] },
  { unreadItems: 2, signoffRequiredItems: 0, lines: ['Unread (2)'] },
  { unreadItems: 3, signoffRequiredItems: 2, lines: ['Unread (3)', 'requiring sign off (2)'] },
])('tells what is to do in a category: $lines', ({ lines, ...counts }) => {
  expect(TestBed.inject(DocumentLibraryService).getCategorySubtitle(category(counts))).toEqual(lines);
});

it.each([
  { id: 4, page: 4 },
  { id: null, page: -1 },
  { id: 0, page: -1 },
])('opens the category $id at $page', ({ id, page }) => {
  const opened = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  TestBed.inject(DocumentLibraryService).navigateToNoticeboardCategory(category({ id, title: '100 % fish' }));
  expect(`${opened.mock.lastCall?.[0]}`).toBe(
    `/document-library/noticeboards/categories/${page}?title=100%2520%2525%2520fish`,
  );
});

it('forgets searches one by one or all at once', () => {
  const service = TestBed.inject(DocumentLibraryService);
  const keys = Object.values(DocumentLibrarySearchKey);
  const values = () => keys.map((key) => service.getSearchValue(key));
  for (const key of keys) service.setSearchValue(key, ' fire');
  service.setSearchValue(DocumentLibrarySearchKey.NOTICEBOARD, '');
  service.clearSearchValues(DocumentLibrarySearchKey.CATEGORIES);
  expect(values()).toEqual([' fire', null, null, ' fire']);
  service.clearSearchValues();
  expect(values()).toEqual([null, null, null, null]);
});
