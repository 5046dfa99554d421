import { Injectable } from '@angular/core';
import { Drafts } from '../../drafts';
import { CommentForm } from './comment-form';
import { CommentThread } from './comment-thread';

/** Keeps what the user has begun to write in the feed, also while the comments are closed. */
@Injectable({ providedIn: 'root' })
export class CommentDraftsService {
  /** By their posts. */
  readonly comments = new Drafts(() => new CommentForm());
  /** By the comments that they answer. */
  readonly replies = new Drafts(() => new CommentForm());
  /** What is on the screen, by its posts. It may have been opened after something was sent. */
  readonly threads = new Map<number, CommentThread>();
}
