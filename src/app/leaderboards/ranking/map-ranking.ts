import { I18nService, UserInfo } from '@app/core';
import { LeaderboardTableReply, LeaderboardType, PointsLeaderboardReply } from '../leaderboards.models';
import { LeaderboardTable } from './ranking.models';

const POINTS_COLUMNS = ['Position', 'Name', 'Department', 'Score'].map((title) => ({
  title,
  data: title,
  name: title,
}));

/** Equal scores share a place, and the next score has the next place. */
export function mapLeaderboardTable(
  reply: LeaderboardTableReply,
  activeTab: LeaderboardType,
): LeaderboardTable {
  const columns = reply.columns ?? [];
  const rows = columns.length ? reply.rows : [];
  const [position, name, score] = columns.map(({ title }) => title);
  const medalScores = [...new Set(rows.map((row) => row[score]))].slice(0, 3);
  const unit = activeTab === LeaderboardType.TEAMS ? '%' : '';
  return {
    columns,
    rows: rows.map((row) => ({
      position: row[position],
      name: `${row[name] ?? ''}`,
      score: `${row[score]}${unit}`,
      place: medalScores.indexOf(row[score]),
    })),
  };
}

export function mapPointsLeaderboard(
  { items }: PointsLeaderboardReply,
  userInfo: UserInfo | null | undefined,
  i18n: I18nService,
): LeaderboardTable {
  return {
    columns: POINTS_COLUMNS,
    rows: items.map(({ position, employeeId, employeeFirstName, employeeLastName, ...item }) => {
      const active = userInfo?.osId === employeeId;
      const name = [employeeFirstName, employeeLastName?.charAt(0)].filter(Boolean).join(' ');
      return {
        position,
        name: active ? i18n.translate('common.me') : name,
        score: `${item.points}`,
        place: Math.max(0, position - 1),
        department: item.departmentName ?? '',
        active,
      };
    }),
  };
}
