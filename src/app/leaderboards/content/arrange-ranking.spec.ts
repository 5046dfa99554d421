import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardRow } from '../ranking/ranking.models';
import { buildLeaderboardHeader, buildLeaderboardPagination, sortLeaderboardRows } from './arrange-ranking';
import { LeaderboardState, LeaderboardStateStore } from './leaderboard-state.store';

const { TEAMS, CHALLENGES, POINTS } = LeaderboardType;

const state = (fields: Partial<LeaderboardState>): LeaderboardState => ({
  ...new LeaderboardStateStore().snapshot,
  ...fields,
});

const row = (fields: Partial<LeaderboardRow>): LeaderboardRow => ({
  position: 1,
  name: '',
  score: '',
  place: -1,
  ...fields,
});

describe('The order of the rows', () => {
  const rows = [
    row({ position: 10, name: 'bar', score: '100%', department: 'Spa' }),
    row({ position: 9, name: 'Ático', score: '95%' }),
    row({ position: 2, name: 'Bar', score: 'none', department: 'bar' }),
  ];

  it.each([
    { field: 'position', asc: true, positions: [2, 9, 10] },
    { field: 'position', asc: false, positions: [10, 9, 2] },
    { field: 'name', asc: true, positions: [9, 10, 2] },
    { field: 'name', asc: false, positions: [10, 2, 9] }, // equal ones stay as they were
    { field: 'score', asc: true, positions: [9, 10, 2] },
    { field: 'score', asc: false, positions: [2, 10, 9] },
    { field: 'department', asc: true, positions: [2, 10, 9] },
    { field: 'anything', asc: false, positions: [10, 9, 2] },
  ])('by $field, ascending: $asc, is $positions', ({ positions, ...sortBy }) => {
    expect(sortLeaderboardRows(state({ rows, sortBy })).map(({ position }) => position)).toEqual(positions);
  });
});

describe('The head of the table', () => {
  it.each([
    { activeTab: TEAMS, columns: ['position 2', 'branch 8', 'score 2'] },
    {
      activeTab: TEAMS,
      leaderboardTeamGroupType: 'department',
      columns: ['position 2', 'department 8', 'score 2'],
    },
    { activeTab: CHALLENGES, isMobile: true, columns: ['position 4', 'name 4', 'score 4'] },
    { activeTab: POINTS, isMobile: true, columns: ['position 2', 'name 3', 'department 5', 'score 2'] },
  ] as const)('has $columns on $activeTab', ({ columns, ...fields }) => {
    const header = buildLeaderboardHeader(state(fields));
    expect(header.map(({ label, width }) => `${label.split('.').pop()} ${width}`)).toEqual(columns);
  });

  it.each([
    { rows: [], icons: ['', '', ''] },
    { rows: [row({})], icons: ['import-export', 'import-export', 'arrow-down'] },
  ])('marks the sorted column of $rows.length rows', ({ rows, icons }) => {
    const header = buildLeaderboardHeader(state({ rows, sortBy: { field: 'score', asc: false } }));
    expect(header.map(({ iconClass }) => iconClass)).toEqual(icons);
    expect(header.some(({ asc }) => asc)).toBe(false);
  });
});

it.each([
  { activeTab: TEAMS, count: 60, currentPage: 3, pageSize: 25, range: '51-60', total: 60 },
  { activeTab: TEAMS, count: 0, currentPage: 1, pageSize: 25, range: '0-0', total: 0 },
  {
    activeTab: POINTS,
    count: 50,
    currentPage: 2,
    pageSize: 50,
    total: 130,
    range: '51-100',
    totalItems: 130,
  },
])('counts $range of $total on $activeTab', ({ count, range, totalItems, ...fields }) => {
  const rows = Array.from({ length: count }, () => row({}));
  const pagination = buildLeaderboardPagination(state({ ...fields, rows }));
  expect(pagination).toMatchObject({ range, total: fields.total, totalItems });
});
