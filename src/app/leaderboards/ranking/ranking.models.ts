/** One competitor. */
export interface LeaderboardRow {
  position: string | number;
  name: string;
  score: string;
  /** A `LeaderboardPlace`; any other number stands for none. */
  place: number;
  /** Only in the ranking by points, as is the next. */
  department?: string;
  /** Whether this is the current user. */
  active?: boolean;
}

export interface LeaderboardTable {
  columns: { title: string }[];
  rows: LeaderboardRow[];
}

/** The places that have a medal. */
export enum LeaderboardPlace {
  First,
  Second,
  Third,
}
