import { Injectable, inject } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { PostDetails, PostListItem, PostOwner, PostVideoType, RecentVoter } from './feed.models';
import { RoomMapper, RoomReply } from './room.mapper';
import { keepTypedText } from './typed-text';

interface PostOwnerReply {
  id?: number | null;
  full_name?: string | null;
  avatar_url?: string | null;
  type?: string | null;
}

interface RecentVoterReply {
  id: number;
  full_name: string;
}

export interface PostListItemReply {
  id: number;
  created_at: string;
  title: string;
  /** None when there is only a picture. */
  preview_content?: string | null;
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
  video?: { url: string; type: PostVideoType } | null;
  owner?: PostOwnerReply | null;
  room?: RoomReply | null;
  images?: string[] | null;
  recent_likes: RecentVoterReply[];
  recent_dislikes: RecentVoterReply[];
}

@Injectable({ providedIn: 'root' })
export class PostListItemMapper implements Mapper<PostListItemReply, PostListItem> {
  private readonly roomMapper = inject(RoomMapper);

  map(reply: PostListItemReply): PostListItem {
    return {
      id: reply.id,
      feedItemType: 'post',
      createdAt: readDate(reply.created_at),
      title: reply.title,
      previewContent: keepTypedText(reply.preview_content ?? ''),
      commentsAllowed: reply.comments_allowed,
      canManage: reply.can_manage,
      commentsCount: reply.comments_count,
      likesCount: reply.likes_count,
      dislikesCount: reply.dislikes_count,
      isLiked: reply.current_user_vote === 1,
      isDisliked: reply.current_user_vote === -1,
      likesAllowed: reply.likes_allowed,
      dislikesAllowed: reply.dislikes_allowed,
      thumbnailUrl: reply.image_url,
      video: reply.video ? { url: reply.video.url, type: reply.video.type } : undefined,
      owner: toPostOwner(reply.owner),
      roomInfo: reply.room ? this.roomMapper.map(reply.room) : undefined,
      images: reply.images ?? [],
      recentLikes: reply.recent_likes.map(toRecentVoter),
      recentDislikes: reply.recent_dislikes.map(toRecentVoter),
    };
  }
}

/** A post without an author is the company's own. */
const toPostOwner = (reply?: PostOwnerReply | null): PostOwner => ({
  id: reply?.id ?? 0,
  name: reply?.full_name ?? '',
  avatarUrl: reply?.avatar_url ?? '',
  type: reply?.type ?? 'main_company',
});

const toRecentVoter = ({ id, full_name: fullName }: RecentVoterReply): RecentVoter => ({ id, fullName });

/** What a change of a post changes of its card. */
export const toPostCard = ({
  title,
  content: previewContent,
  thumbnailUrl,
  images,
  video,
}: PostDetails): Partial<PostListItem> => ({ title, previewContent, thumbnailUrl, images, video });
