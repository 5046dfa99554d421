import { Injectable, WritableSignal, inject, signal } from '@angular/core';
import { AppEventType, Drafts, EventNotifierService, OpenViews } from '@app/core';
import { CommentForm } from './comment-form';
import { CommentThread } from './comment-thread';

/** Where a comment is written: below a post, or as a reply to another one there. */
export const identifyPlace = (postId: number, parentId?: number) => `${postId}/${parentId ?? ''}`;

/** Keeps what the user has begun to write in the feed, also while the comments are closed. */
@Injectable({ providedIn: 'root' })
export class CommentDraftsService {
  /** New comments and replies, by their places. */
  readonly comments = new Drafts<string, CommentForm>(
    () => new CommentForm(),
    (form) => form.readUnsent(),
  );
  /** The one comment or reply that is being changed, by its post. */
  readonly edits = new Drafts<number, WritableSignal<CommentForm | null>>(
    () => signal<CommentForm | null>(null),
    (edit) => edit()?.readUnsent() ?? false,
  );
  /** By their posts. */
  readonly threads = new OpenViews<number, CommentThread>();

  constructor() {
    inject(EventNotifierService)
      .on(AppEventType.PostDeleted)
      .subscribe(({ data: { id } }) => {
        this.comments.forget((place) => place.startsWith(identifyPlace(id)));
        this.edits.forget((postId) => postId === id);
      });
  }
}
