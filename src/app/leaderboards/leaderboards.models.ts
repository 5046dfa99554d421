/** The tabs of the area. Each value is also the last part of the tab's address. */
export enum LeaderboardType {
  TEAMS = 'teams',
  CHALLENGES = 'challenges',
  POINTS = 'points',
}

/** Who competes on a team leaderboard. */
export enum LeaderboardTeamsType {
  BRANCHES = 'branches',
  DEPARTMENTS = 'departments',
}

/** The time in which points were earned. */
export enum PointsLeaderboardType {
  ALL = 'all',
  MONTH = 'month',
}

// The same choices in the words of the services.

export const LEADERBOARD_TEAM_GROUP_TYPES = {
  [LeaderboardTeamsType.BRANCHES]: 'branch',
  [LeaderboardTeamsType.DEPARTMENTS]: 'department',
} as const;

export const POINTS_LEADERBOARD_GROUP_TYPES = {
  [PointsLeaderboardType.ALL]: 'all',
  [PointsLeaderboardType.MONTH]: 'month',
} as const;

export type TeamGroupType = (typeof LEADERBOARD_TEAM_GROUP_TYPES)[LeaderboardTeamsType];
export type PointsGroupType = (typeof POINTS_LEADERBOARD_GROUP_TYPES)[PointsLeaderboardType];

export interface LeaderboardReply {
  id: number;
  name: string;
}

/** The columns hold a position, a name and a score, in this order; each row has its values under their titles. */
export interface LeaderboardTableReply {
  /** None while nobody competes. */
  columns?: { title: string }[] | null;
  rows: Record<string, string | number>[];
}

export interface ChallengeDetailReply extends LeaderboardTableReply {
  start_date?: string | null;
  end_date?: string | null;
  /** Those of the current user. */
  position?: number | null;
  points?: number | null;
}

export interface LeaderboardContentsReply {
  id: number;
  name: string;
  created_date: string;
  leaderboard_content: { title: string; resource_type: string }[];
  item_count: number;
}

export interface ChallengeReply extends LeaderboardReply {
  description: string;
  thumbnail_url?: string | null;
  /** None once the challenge has ended. */
  launch_url?: string | null;
}

export interface PointsLeaderboardReply {
  items: {
    position: number;
    employeeId: string;
    employeeFirstName: string;
    employeeLastName?: string | null;
    points: number;
    departmentName?: string | null;
  }[];
  /** Over all pages. */
  totalCount: number;
}
