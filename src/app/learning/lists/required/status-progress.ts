import { I18nService } from '@app/core';
import { Tile, isStatus } from '@app/tiles';

export enum ProgressStatus {
  InProgress = 'in-progress',
  Overdue = 'overdue',
  Pending = 'pending',
}

const { InProgress, Overdue, Pending } = ProgressStatus;

/** One part of the bar: how many tiles have this status, and what share of all they are. */
export interface StatusProgressItem {
  status: ProgressStatus;
  count: number;
  width: string;
}

/** Counts each tile once. */
export function toStatusProgressItems(tiles: readonly Tile[], i18n: I18nService): StatusProgressItem[] {
  // Thousands of tiles share a few texts, so each of these is looked up once.
  const texts = [...new Set(tiles.map(statusOf))];
  const textsInProgress = texts.filter((text) => isStatus(text, 'goals.in-progress-goals', i18n));

  const counts = { [InProgress]: 0, [Overdue]: 0, [Pending]: 0 };
  for (const tile of tiles) {
    const text = statusOf(tile);
    if (tile.isOverdue || text?.toLowerCase() === 'fail') counts[Overdue]++;
    else if (tile.type !== 'goal' && textsInProgress.includes(text)) counts[InProgress]++;
    else counts[Pending]++;
  }
  return [InProgress, Overdue, Pending].map((status) => ({
    status,
    count: counts[status],
    width: calculatePercentage(counts[status], tiles.length),
  }));
}

const statusOf = ({ status, statusValue }: Tile) => statusValue || status;

const calculatePercentage = (count: number, total: number) =>
  total ? `${((count / total) * 100).toFixed(2)}%` : '0%';
