import { HttpTestingController } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { SessionService } from '@app/core';
import { provideServer, provideTexts, toasts } from '@app/core/testing';
import { Bookmark } from './bookmark';

const ADD = '/favourites/add_to_favourites';
const REMOVE = '/favourites/remove_from_favourites';

describe('Bookmark', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideTexts(), provideServer()] });
  });

  /** Of the same module, as a list shows it that was loaded just now. */
  const show = (isFavourite?: boolean | null) =>
    TestBed.runInInjectionContext(() => new Bookmark(signal({ id: 7, isFavourite }), () => 'module'));
  const stateOf = (...bookmarks: Bookmark[]) =>
    bookmarks.map(({ isMarked, isChanging }) => `${isMarked()}${isChanging() ? '...' : ''}`);

  const findChange = (path: string) =>
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(path));

  it.each([
    { isFavourite: undefined, path: ADD, status: 200, shown: 'true', toast: 'favourite.add' },
    { isFavourite: true, path: REMOVE, status: 200, shown: 'false', toast: 'favourite.remove' },
    { isFavourite: null, path: ADD, status: 500, shown: 'false', toast: 'common.error' },
    { isFavourite: true, path: REMOVE, status: 500, shown: 'true', toast: 'common.error' },
  ])('of an item that is $isFavourite: $path, answered by $status, shows $shown', (row) => {
    const { isFavourite, path, status, shown, toast } = row;
    const bookmark = show(isFavourite);
    bookmark.toggle();
    bookmark.toggle(); // the second tap of two may come before the button shows the first
    const onNextPage = show(isFavourite);
    expect(stateOf(bookmark, onNextPage)).toEqual([`${!isFavourite}...`, `${!isFavourite}...`]);
    findChange(path).flush('Done', { status, statusText: 'Done' });
    expect(stateOf(bookmark, onNextPage)).toEqual([shown, shown]);
    expect(toasts()).toEqual([toast]);
  });

  it('believes the next list when a change has failed, as it may have arrived all the same', () => {
    show(false).toggle();
    findChange(ADD).error(new ProgressEvent('error'));
    expect(stateOf(show(false), show(true))).toEqual(['false', 'true']);
  });

  it('believes the lists of the next page again when the user was away for long', async () => {
    vi.useFakeTimers({ now: new Date('2026-10-12T09:00'), toFake: ['Date'] });
    const isHidden = vi.spyOn(document, 'hidden', 'get');
    const turn = (hidden: boolean) => {
      isHidden.mockReturnValue(hidden);
      document.dispatchEvent(new Event('visibilitychange'));
    };
    const bookmark = show(false);
    bookmark.toggle();
    findChange(ADD).flush('Done');
    turn(true);
    vi.setSystemTime(new Date('2026-10-12T10:00'));
    turn(false);
    expect(stateOf(bookmark)).toEqual(['true']); // this page's list is still the former one
    bookmark.toggle(); // and the next page's list may come before this has arrived
    await TestBed.inject(Router).navigateByUrl('/');
    const onNextPage = show(true);
    expect(stateOf(onNextPage)).toEqual(['true...']);
    findChange(REMOVE).flush('Done');
    expect(stateOf(onNextPage)).toEqual(['false']);
  });

  it('tells the next user nothing of it', () => {
    show().toggle();
    const change = findChange(ADD);
    expect(change.request.body).toEqual({ resource_type: 'module', object_id: 7 });
    TestBed.inject(SessionService).renew();
    expect(change.cancelled).toBe(true);
    expect(stateOf(show())).toEqual(['false']);
  });
});
