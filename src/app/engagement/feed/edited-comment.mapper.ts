import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { CommentImage, EditedComment } from './feed.models';

export interface EditedCommentReply {
  id: number;
  created_at: string;
  edited_at?: string | null;
  /** None when there is only a picture. */
  comment?: string | null;
  replies_count?: number | null;
  gif_url?: string | null;
  images?: CommentImage[] | null;
}

@Injectable({ providedIn: 'root' })
export class EditedCommentMapper implements Mapper<EditedCommentReply, EditedComment> {
  map(reply: EditedCommentReply): EditedComment {
    return {
      id: reply.id,
      createdAt: readDate(reply.created_at),
      editedAt: readDate(reply.edited_at),
      comment: reply.comment ?? '',
      repliesCount: reply.replies_count ?? 0,
      gifUrl: reply.gif_url,
      images: reply.images ?? [],
    };
  }
}
