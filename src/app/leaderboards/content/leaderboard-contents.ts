import { I18nService } from '@app/core';
import { Channel } from '@app/engagement/components';
import { CHALLENGE_PICTURE } from '@app/tiles';
import { ChallengeReply, LeaderboardContentsReply, LeaderboardReply } from '../leaderboards.models';

/** An entry of the list, which looks like the rooms of the feed. */
export interface LeaderboardRoom extends Channel {
  default: false;
  roomType: 'trophy_icon';
}

/** What the card of a challenge shows. */
export interface ChallengeContent {
  id: number;
  title: string;
  description: string;
  thumbnailUrl: string;
  /** None once the challenge has ended. */
  launchUrl?: string | null;

  // Only once the challenge has been opened. The last two are the current user's.
  startDate?: string | null;
  endDate?: Date | null;
  position?: number | null;
  points?: number | null;
}

/** What there is to learn for the points of a team leaderboard. */
export interface LeaderboardContents {
  id: number;
  name: string;
  createdDate: string;
  leaderboardContent: { title: string; resourceType: string }[];
  itemCount: string;
}

/** Stands for the ranking by points, the only one on its tab. */
export const POINTS_LEADERBOARD_ITEM: LeaderboardReply = { id: -1, name: '' };

export const toLeaderboardRooms = (leaderboards: LeaderboardReply[]): LeaderboardRoom[] =>
  leaderboards.map(({ id, name }) => ({ id, default: false, name, roomType: 'trophy_icon' }));

export const mapChallengeContents = (challenges: ChallengeReply[]): ChallengeContent[] =>
  challenges.map((challenge) => ({
    id: challenge.id,
    title: challenge.name,
    description: challenge.description,
    thumbnailUrl: challenge.thumbnail_url || CHALLENGE_PICTURE,
    launchUrl: challenge.launch_url,
  }));

export const mapLeaderboardContents = (
  contents: LeaderboardContentsReply,
  i18n: I18nService,
): LeaderboardContents => ({
  id: contents.id,
  name: contents.name,
  createdDate: contents.created_date,
  leaderboardContent: contents.leaderboard_content.map(({ title, resource_type }) => ({
    title,
    resourceType: resource_type,
  })),
  itemCount: i18n.count(contents.item_count, 'common.item', 'common.items'),
});
