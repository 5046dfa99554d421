import { computed, signal } from '@angular/core';
import { ListPage } from '@app/core';
import { PagedList } from '@app/widgets';
import { NEVER, Observable } from 'rxjs';
import { FeedComment } from '../feed.models';

/** The comments on a post, and the replies to the one that is open. */
export class CommentThread {
  private readonly openCommentId = signal<number | null>(null);

  readonly comments = new PagedList((page) => this.requestPage(page));
  readonly replies = new PagedList((page) => {
    const parentId = this.openCommentId();
    return parentId ? this.requestPage(page, parentId) : NEVER;
  });
  readonly openComment = computed(() => this.find(this.openCommentId()));

  constructor(
    private readonly requestPage: (page: number, parentId?: number) => Observable<ListPage<FeedComment>>,
  ) {}

  toggle({ id }: FeedComment): void {
    this.openCommentId.update((openId) => (openId === id ? null : id));
  }

  /** Comments begin with the newest, the replies to one with the oldest. */
  add(comment: FeedComment, parent?: FeedComment): void {
    if (!parent) this.comments.add(comment);
    else if (parent.id === this.openCommentId()) this.replies.add(comment, true);
    this.countReplies(1, parent);
  }

  change(comment: FeedComment, changes: Partial<FeedComment>): void {
    this.comments.change(comment, changes);
    this.replies.change(comment, changes);
  }

  remove(comment: FeedComment, parent?: FeedComment): void {
    this.comments.remove(comment);
    this.replies.remove(comment);
    this.countReplies(-1, parent);
  }

  private countReplies(step: 1 | -1, parent?: FeedComment): void {
    const comment = this.find(parent?.id);
    if (comment) this.comments.change(comment, { repliesCount: comment.repliesCount + step });
  }

  private find(commentId?: number | null): FeedComment | undefined {
    return this.comments.items().find(({ id }) => id === commentId);
  }
}
