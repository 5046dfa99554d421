import { I18nService, UserInfo } from '@app/core';
import { LeaderboardType } from '../leaderboards.models';
import { mapLeaderboardTable, mapPointsLeaderboard } from './map-ranking';

const columns = [{ title: 'Pos.' }, { title: 'Branch' }, { title: 'Result' }];

it.each([
  { scores: [90, 90, 80, 70, 60], places: [0, 0, 1, 2, -1] },
  { scores: [90, 80, 80], places: [0, 1, 1] },
  { scores: [70, 90, 70], places: [0, 1, 0] }, // the order is the service's
])('gives the scores $scores the places $places', ({ scores, places }) => {
  const rows = scores.map((Result, index) => ({ Result, Branch: 'Bar', 'Pos.': index + 1 }));
  const table = mapLeaderboardTable({ columns, rows }, LeaderboardType.CHALLENGES);
  expect(table.rows.map(({ place }) => place)).toEqual(places);
});

it.each([
  { activeTab: LeaderboardType.TEAMS, score: '96%' },
  { activeTab: LeaderboardType.CHALLENGES, score: '96' },
])('writes a score of $activeTab as $score', ({ activeTab, score }) => {
  const rows = [{ 'Pos.': 1, Branch: 'Bar', Result: 96 }];
  expect(mapLeaderboardTable({ columns, rows }, activeTab).rows).toEqual([
    { position: 1, name: 'Bar', score, place: 0 },
  ]);
});

it.each([[], null])('has nobody in a ranking with the columns %s', (columns) => {
  const rows = [{ 'Pos.': 1, Branch: 'Bar', Result: 96 }];
  expect(mapLeaderboardTable({ columns, rows }, LeaderboardType.TEAMS).rows).toEqual([]);
});

it.each([
  { employeeId: 'ana', employeeLastName: 'Lopez', shown: { name: 'Ana L', active: false } },
  { employeeId: 'ana', employeeLastName: null, shown: { name: 'Ana', active: false } },
  { employeeId: 'me', employeeLastName: 'Lopez', shown: { name: 'common.me', active: true } },
  { employeeId: 'ana', employeeLastName: 'Lopez', departmentName: null, shown: { department: '' } },
  { employeeId: 'ana', employeeLastName: 'Lopez', position: 0, shown: { place: 0 } },
  { employeeId: 'ana', employeeLastName: 'Lopez', position: 4, shown: { place: 3, position: 4 } },
])('shows $employeeId $employeeLastName as $shown', ({ shown, position = 1, ...employee }) => {
  const item = { departmentName: 'Bar', ...employee, position, employeeFirstName: 'Ana', points: 12 };
  const i18n = { translate: (key: string) => key } as I18nService;
  const { rows } = mapPointsLeaderboard({ items: [item], totalCount: 1 }, { osId: 'me' } as UserInfo, i18n);
  expect(rows).toEqual([expect.objectContaining({ score: '12', department: 'Bar', ...shown })]);
});
