import { TestBed } from '@angular/core/testing';
import { provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { textOf, useFeatures, writeInto } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { documentLibraryRoutes } from '../document-library.routes';
import { DocumentLibraryService, TileViewType } from '../frame/document-library.service';
import { NoticeboardReply } from '../noticeboards/noticeboard.mapper';

/** A notice as the service sends it. */
export const noticeReply = (notice: Partial<NoticeboardReply> = {}): NoticeboardReply => ({
  id: 7,
  title: 'Fire plan',
  resource_type: 'noticeboard',
  status: 'Unread',
  category_id: 2,
  category: 'Fire',
  launch_url: 'https://files.test/plan.pdf',
  ...notice,
});

/** The library at its addresses, and one page for all others. */
export const provideLibraryPages = () => [
  provideRouter(
    [
      { path: 'document-library', children: documentLibraryRoutes },
      { path: '**', children: [] },
    ],
    withComponentInputBinding(),
  ),
  { provide: TILE_CARDS_LOADER, useValue: () => Promise.resolve({}) },
];

/** Opens a page for somebody whose operator has categories of notices, and recipes. */
export async function openLibrary(address: string) {
  useFeatures('zuno', 'noticeboardCategories', 'recipeCards');
  // Rows are there at once; cards take their turns.
  TestBed.inject(DocumentLibraryService).setViewType(TileViewType.List);
  const harness = await RouterTestingHarness.create(`/document-library${address}`);
  const page = () => harness.routeNativeElement!;
  const settle = () => harness.fixture.whenStable();
  return {
    page,
    settle,
    open: (other: string) => harness.navigateByUrl(other),
    search: (text: string) => writeInto(page().querySelector('input')!, text),
    texts: async (selector: string) => {
      await settle();
      return [...page().querySelectorAll(selector)].map(textOf);
    },
  };
}
