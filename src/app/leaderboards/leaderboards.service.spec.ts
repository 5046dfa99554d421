/*
 * Checks the query that getPointsLeaderboard builds from page, order and period, and the defaults
 * for those left out.
 */
import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { LeaderboardsService } from './leaderboards.service';

describe('LeaderboardsService', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer()] });
    // The last minute of a month, when its start lies as far back as it can.
    vi.useFakeTimers({ now: new Date(2024, 2, 31, 23, 59) });
  });

  const page = { currentPage: 3, pageSize: 50 };
  const sort = { sortBy: { field: 'position', asc: false } };
  // Built from local time, like the clock above, so it holds in any time zone.
  const from = `&From=${new Date(2024, 2, 1).toISOString()}`;

  it.each([
    { query: 'Page=1&PageSize=25&SortBy=position&SortDirection=ascending' },
    { period: 'all', query: 'Page=1&PageSize=25&SortBy=position&SortDirection=ascending' },
    { period: 'month', query: `Page=1&PageSize=25&SortBy=position&SortDirection=ascending${from}` },
    {
      page,
      sort,
      period: 'month',
      query: `Page=3&PageSize=50&SortBy=position&SortDirection=descending${from}`,
    },
  ] as const)('asks for points with $query', ({ query, ...choice }) => {
    // Default parameters apply to undefined, so a choice that a case leaves out is passed as just
    // that.
    const { page, sort, period } = { page: undefined, sort: undefined, period: undefined, ...choice };
    const received = vi.fn();
    TestBed.inject(LeaderboardsService).getPointsLeaderboard('op/1', page, sort, period).subscribe(received);
    // The slash in the id must arrive encoded, or it would split the path.
    answer(`/operators/op%2F1/leaderboard?${query}`, { items: [], totalCount: 0 });
    expect(received).toHaveBeenCalledOnce();
  });
});
