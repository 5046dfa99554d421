import { TableHeaderColumn, TablePagination } from '@app/widgets';
import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardRow } from '../ranking/ranking.models';
import { LeaderboardState } from './leaderboard-state.store';

// What the table shows of the state.

export function buildLeaderboardHeader(state: LeaderboardState): TableHeaderColumn[] {
  const { field, asc } = state.sortBy;
  return getColumns(state).map((column) => {
    const isSorted = column.value.includes(field);
    const sortedIcon = asc ? 'arrow-up' : 'arrow-down';
    return {
      ...column,
      iconClass: column.sortable ? (isSorted ? sortedIcon : 'import-export') : '',
      asc: isSorted && asc,
    };
  });
}

function getColumns({ activeTab, isMobile, leaderboardTeamGroupType, rows }: LeaderboardState) {
  const sortable = rows.length > 0;
  if (activeTab === LeaderboardType.POINTS)
    return [
      { value: 'position', label: 'common.position', width: 2, sortable },
      { value: 'name', label: 'common.name', width: 3, sortable: false },
      { value: 'department', label: 'common.department', width: 5, sortable: false },
      { value: 'points', label: 'common.score', width: 2, sortable: false },
    ];
  const nameLabel =
    activeTab === LeaderboardType.TEAMS ? `leaderboard.label.${leaderboardTeamGroupType}` : 'common.name';
  return [
    { value: 'position', label: 'common.position', width: isMobile ? 4 : 2, sortable },
    { value: 'name', label: nameLabel, width: isMobile ? 4 : 8, sortable },
    { value: 'score', label: 'common.score', width: isMobile ? 4 : 2, sortable },
  ];
}

type SortKey = string | number | undefined;

const SORT_KEYS: Readonly<Record<string, ((row: LeaderboardRow) => SortKey) | undefined>> = {
  position: ({ position }) => position,
  name: ({ name }) => toLetters(name),
  department: ({ department }) => department && toLetters(department),
  score: ({ score }) => parseFloat(score),
};

/** "Ático" stands before "Bar", not behind "Zeta". */
const toLetters = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');

/** Plain comparisons of keys made once: thousands of rows are in order before a finger has left the column's head. */
export function sortLeaderboardRows({ rows, sortBy }: LeaderboardState): LeaderboardRow[] {
  const getKey = SORT_KEYS[sortBy.field] ?? (() => '');
  const direction = sortBy.asc ? 1 : -1;
  return rows
    .map((row) => ({ row, key: getKey(row) }))
    .sort((one, other) => direction * compareKeys(one.key, other.key))
    .map(({ row }) => row);
}

/** What is missing or no number comes last: it is neither smaller nor larger than anything. */
function compareKeys(one: SortKey, other: SortKey): number {
  if (one! < other!) return -1;
  if (one! > other!) return 1;
  return Number(isMissing(one)) - Number(isMissing(other));
}

const isMissing = (key: SortKey) => key === undefined || Number.isNaN(key);

export function buildLeaderboardPagination(state: LeaderboardState): TablePagination {
  const { activeTab, currentPage, pageSize, rows } = state;
  const isPaged = activeTab === LeaderboardType.POINTS;
  const total = isPaged ? (state.total ?? 0) : rows.length;
  const first = total ? (currentPage - 1) * pageSize + 1 : 0;
  const last = Math.min(first + pageSize - 1, total);
  return {
    itemsPerPage: pageSize,
    currentPage,
    total,
    range: `${first}-${last}`,
    pageSize,
    totalItems: isPaged ? total : undefined,
  };
}
