import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { EditedCommentMapper, EditedCommentReply } from './edited-comment.mapper';
import { FeedComment } from './feed.models';

@Injectable({ providedIn: 'root' })
export class NewCommentMapper implements Mapper<EditedCommentReply, FeedComment> {
  private readonly editedCommentMapper = inject(EditedCommentMapper);

  map(reply: EditedCommentReply): FeedComment {
    return {
      ...this.editedCommentMapper.map(reply),
      createdByCurrentUser: true,
      likesCount: 0,
      isLiked: false,
    };
  }
}
