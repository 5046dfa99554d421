import { Injectable, inject, signal } from '@angular/core';
import { SessionService, UnsentTextsService } from '@app/core';
import { CommentForm } from './comment-form';
import { CommentThread } from './comment-thread';

/** What the user has begun to write on a post. */
class CommentDraft {
  readonly form = new CommentForm();
  /** By the comments that they are for. */
  readonly replies = new Map<number, CommentForm>();
  /** Whether anything is on its way to the comments of the post. */
  readonly isPosting = signal(false);
  /** The comments on the screen, which may have been opened after something was sent. */
  thread?: CommentThread;

  isEmpty(): boolean {
    return [this.form, ...this.replies.values()].every((form) => form.isEmpty());
  }

  getReply(commentId: number): CommentForm {
    const form = this.replies.get(commentId) ?? new CommentForm();
    this.replies.set(commentId, form);
    return form;
  }
}

/** Keeps what the user has begun to write on each post, also while its comments are closed. */
@Injectable({ providedIn: 'root' })
export class CommentDraftsService {
  private readonly drafts = new Map<number, CommentDraft>();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.drafts.clear());
    inject(UnsentTextsService).watch(() => [...this.drafts.values()].some((draft) => !draft.isEmpty()));
  }

  getDraft(postId: number): CommentDraft {
    const draft = this.drafts.get(postId) ?? new CommentDraft();
    this.drafts.set(postId, draft);
    return draft;
  }
}
