import { RoomType } from './feed.models';

/** What a button for a room shows without a logo. Leaderboards and career maps have buttons of the same kind. */
export const ROOM_TYPE_ICONS: Record<RoomType | 'trophy_icon' | 'careerMap', string> = {
  feed_room: 'chat',
  public_room: 'user-group-3',
  recognitions_room: 'trophy',
  reviews_room: 'clock-user',
  official_room: 'newspaper',
  trophy_icon: 'trophy',
  careerMap: 'briefcase',
};

export const RECOGNITION_REASON_ICONS: Record<string, string | undefined> = {
  respect: 'deal',
  excellence: 'award',
  teamWork: 'users-3',
};

export const RECOGNITION_REASON_COLORS: Record<string, string | undefined> = {
  respect: 'tellar',
  excellence: 'zuno',
  teamWork: 'default',
};

/** The tabs of the drawer in which posts are written. */
export enum PostTabType {
  CONTENT = 'content',
  FILES = 'files',
}

/** The two lists of people who have voted on a post. Each value is the key of the list's title. */
export enum PostReactionUserListType {
  RECENT_LIKES = 'feed-post.likes',
  RECENT_DISLIKES = 'feed-post.dislikes',
}
