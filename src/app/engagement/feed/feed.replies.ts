import { PostVideoType, RoomType } from './feed.models';

export interface RoomReply {
  id: number;
  name: string;
  room_type?: RoomType | null;
  publishing_allowed?: boolean | null;
  default?: boolean | null;
  logo_url?: string | null;
}

export interface PostOwnerReply {
  id?: number | null;
  full_name?: string | null;
  avatar_url?: string | null;
  type?: string | null;
}

export interface PostVideoReply {
  url: string;
  type: PostVideoType;
}

export interface RecentVoterReply {
  id: number;
  full_name: string;
}

export interface PostListItemReply {
  id: number;
  created_at: string;
  title: string;
  preview_content: string;
  comments_allowed: boolean;
  can_manage: boolean;
  comments_count: number;
  likes_count: number;
  dislikes_count: number;
  /** 1 for a like, -1 for a dislike. */
  current_user_vote?: number | null;
  likes_allowed: boolean;
  dislikes_allowed: boolean;
  image_url?: string | null;
  video?: PostVideoReply | null;
  owner?: PostOwnerReply | null;
  room?: RoomReply | null;
  images: string[];
  recent_likes: RecentVoterReply[];
  recent_dislikes: RecentVoterReply[];
}

export interface FeedReply {
  pagination: { total_count: number };
  posts: PostListItemReply[];
}

export interface HomeCarouselItemReply {
  type: string;
  id?: number | null;
  publish_at?: string | null;
  title: string;
  image_url?: string | null;
  preview_content?: string | null;
  end_date?: string | null;
  first_block_id?: number | null;
}
