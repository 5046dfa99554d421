import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { EmployeeMapper, EmployeeReply } from '@app/widgets';
import { EditedCommentMapper, EditedCommentReply } from './edited-comment.mapper';
import { FeedComment } from './feed.models';

export interface CommentReply extends EditedCommentReply {
  employee?: EmployeeReply | null;
  created_by_current_user: boolean;
  likes_count?: number | null;
  /** 1 for a like. */
  current_user_vote?: number | null;
}

@Injectable({ providedIn: 'root' })
export class CommentMapper implements Mapper<CommentReply, FeedComment> {
  private readonly editedCommentMapper = inject(EditedCommentMapper);
  private readonly employeeMapper = inject(EmployeeMapper);

  map(reply: CommentReply): FeedComment {
    return {
      ...this.editedCommentMapper.map(reply),
      employee: reply.employee ? this.employeeMapper.map(reply.employee) : undefined,
      createdByCurrentUser: reply.created_by_current_user,
      likesCount: reply.likes_count ?? 0,
      isLiked: reply.current_user_vote === 1,
    };
  }
}
