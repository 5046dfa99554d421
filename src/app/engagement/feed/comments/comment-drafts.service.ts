import { Injectable, WritableSignal, inject, signal } from '@angular/core';
import { SessionService } from '@app/core';
import { CommentForm } from './comment-form';
import { CommentThread } from './comment-thread';

/** The comment that the user has begun on a post. */
interface CommentDraft {
  form: CommentForm;
  /** Replies on their way, by the comments that they are for. One that fails is there again with its comment. */
  sentReplies: Map<number, CommentForm>;
  /** Whether anything is on its way to the comments of the post. */
  isPosting: WritableSignal<boolean>;
  /** The comments on the screen, which may have been opened after something was sent. */
  thread?: CommentThread;
}

/** Keeps what the user has begun to write on each post, also while its comments are closed. */
@Injectable({ providedIn: 'root' })
export class CommentDraftsService {
  private readonly drafts = new Map<number, CommentDraft>();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
  }

  getDraft(postId: number): CommentDraft {
    const draft = this.drafts.get(postId) ?? {
      form: new CommentForm(),
      sentReplies: new Map(),
      isPosting: signal(false),
    };
    this.drafts.set(postId, draft);
    return draft;
  }
}
