export type RoomType = 'feed_room' | 'public_room' | 'recognitions_room' | 'reviews_room' | 'official_room';

export interface Room {
  id: number;
  name: string;
  roomType: RoomType;
  publishingAllowed: boolean;
  default: boolean;
  logoUrl?: string | null;
}

export interface PostOwner {
  id: number;
  /** Empty for an inactive user. */
  name: string;
  avatarUrl: string;
  /** "employee" or "main_company". */
  type: string;
}

/** "uploaded" is a file of the service's own. */
export type PostVideoType = 'vimeo' | 'youtube' | 'uploaded';

export interface PostVideo {
  url: string;
  type: PostVideoType;
}

export interface RecentVoter {
  id: number;
  fullName: string;
}

/** A post as lists show it. It can stand in any list of tiles. */
export interface PostListItem {
  id: number;
  feedItemType: 'post';
  createdAt: Date | null;
  title: string;
  /** Markup, with mentions. */
  previewContent: string;
  commentsAllowed: boolean;
  canManage: boolean;
  commentsCount: number;
  likesCount: number;
  dislikesCount: number;
  isLiked: boolean;
  isDisliked: boolean;
  likesAllowed: boolean;
  dislikesAllowed: boolean;
  thumbnailUrl?: string | null;
  video?: PostVideo;
  owner: PostOwner;
  roomInfo?: Room;
  images: string[];
  recentLikes: RecentVoter[];
  recentDislikes: RecentVoter[];
}

/** The first posts of the feed, and how many there are in all. */
export interface Feed {
  totalCount: number;
  posts: PostListItem[];
}

/** A post or a survey that is pinned to the home page. */
export interface HomeCarouselItem {
  /** "Post" or "PushSurvey"; the home page shows no other. */
  type: string;
  id?: number | null;
  publishAt?: string | null;
  title: string;
  imageUrl: string;
  /** Markup. */
  previewContent?: string | null;
  endDate?: string | null;
  firstBlockId?: number | null;
}
