import { I18nService } from '@app/core';
import { Tile, isStatus } from '@app/tiles';

export enum ProgressStatus {
  InProgress = 'in-progress',
  Overdue = 'overdue',
  Pending = 'pending',
}

/** One part of the bar: how many tiles have this status, and what share of all they are. */
export interface StatusProgressItem {
  status: ProgressStatus;
  count: number;
  width: string;
}

/** Counts each tile once. */
export function toStatusProgressItems(tiles: readonly Tile[], i18n: I18nService): StatusProgressItem[] {
  const statuses = tiles.map((tile) => toProgressStatus(tile, i18n));
  return Object.values(ProgressStatus).map((status) => {
    const count = statuses.filter((other) => other === status).length;
    return { status, count, width: calculatePercentage(count, tiles.length) };
  });
}

function toProgressStatus(tile: Tile, i18n: I18nService): ProgressStatus {
  const status = tile.statusValue || tile.status;
  if (tile.isOverdue || status?.toLowerCase() === 'fail') return ProgressStatus.Overdue;
  const isInProgress = tile.type !== 'goal' && isStatus(status, 'goals.in-progress-goals', i18n);
  return isInProgress ? ProgressStatus.InProgress : ProgressStatus.Pending;
}

const calculatePercentage = (count: number, total: number) =>
  total ? `${((count / total) * 100).toFixed(2)}%` : '0%';
