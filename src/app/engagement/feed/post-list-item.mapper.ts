import { Injectable, inject } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { PostListItem } from './feed.models';
import { PostListItemReply } from './feed.replies';
import { PostOwnerMapper } from './post-owner.mapper';
import { PostVideoMapper } from './post-video.mapper';
import { RecentVoterMapper } from './recent-voter.mapper';
import { RoomMapper } from './room.mapper';

@Injectable({ providedIn: 'root' })
export class PostListItemMapper implements Mapper<PostListItemReply, PostListItem> {
  private readonly ownerMapper = inject(PostOwnerMapper);
  private readonly roomMapper = inject(RoomMapper);
  private readonly videoMapper = inject(PostVideoMapper);
  private readonly voterMapper = inject(RecentVoterMapper);

  map(reply: PostListItemReply): PostListItem {
    return {
      id: reply.id,
      feedItemType: 'post',
      createdAt: readDate(reply.created_at),
      title: reply.title,
      previewContent: reply.preview_content,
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
      video: this.videoMapper.map(reply.video),
      owner: this.ownerMapper.map(reply.owner),
      roomInfo: reply.room ? this.roomMapper.map(reply.room) : undefined,
      images: reply.images,
      recentLikes: reply.recent_likes.map((voter) => this.voterMapper.map(voter)),
      recentDislikes: reply.recent_dislikes.map((voter) => this.voterMapper.map(voter)),
    };
  }
}
