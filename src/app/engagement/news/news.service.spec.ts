import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { NewsService } from './news.service';
import { NewsCommentsPage } from './news.models';

const COMMENTS = 'https://learning.test/v1/lxp/news/7/comments';

describe('NewsService', () => {
  function loadComments(reply: object): NewsCommentsPage {
    TestBed.configureTestingModule({ providers: [provideServer()] });
    let page: NewsCommentsPage | undefined;
    TestBed.inject(NewsService)
      .getNewsCommentsById(7)
      .subscribe((loaded) => (page = loaded));
    answer('/v1/lxp/news/7/comments?page=1', { count: 1, results: [], ...reply });
    return page!;
  }

  it.each([
    { user: 'John Smith', abbreviation: 'JS' },
    { user: 'anna', abbreviation: 'A' },
    { user: "O'Brien", abbreviation: "O'B" },
    { user: 'Mary-Ann Lee', abbreviation: 'M-AL' },
    { user: '  bob  marley ', abbreviation: 'BM' },
    { user: 'José Núñez', abbreviation: 'JN' },
    { user: null, abbreviation: '' },
  ])('abbreviates $user as $abbreviation', ({ user, abbreviation }) => {
    const { result } = loadComments({ results: [{ user, comment: 'Hi', submit_date: '2026-10-12' }] });
    expect(result).toMatchObject([{ abbreviation }]);
  });

  it.each([
    { next: `${COMMENTS}?page=12&size=10`, page: 12 },
    { next: `${COMMENTS}?size=10`, page: undefined },
    { next: null, page: undefined },
  ])('reads page $page from $next', ({ next, page }) => {
    expect(loadComments({ next }).next).toBe(page);
  });
});
