import type { OverlayRef } from '@angular/cdk/overlay';
import { Injectable, inject } from '@angular/core';
import { PaginationReply, SessionService, environment, toListPage } from '@app/core';
import { CompanyUser, EmployeeMapper, EmployeeReply } from '@app/widgets';
import { BehaviorSubject, Observable, map, of, switchMap } from 'rxjs';
import { findInPages } from '../find-in-pages';
import { CommentMapper, CommentReply } from './comment.mapper';
import { EditablePostMapper, EditablePostReply } from './editable-post.mapper';
import { EditedCommentMapper, EditedCommentReply } from './edited-comment.mapper';
import {
  EditablePost,
  EditedComment,
  FeedComment,
  FeedPage,
  FeedReview,
  PostDetails,
  ReactionUser,
} from './feed.models';
import { FeedReviewMapper, FeedReviewReply } from './feed-review.mapper';
import { PostReactionUserListType } from './feed.tables';
import { HomeFeedService } from './home-feed.service';
import { NewCommentMapper } from './new-comment.mapper';
import { PostDetailsMapper, PostDetailsReply } from './post-details.mapper';
import {
  CommentAttachments,
  PostChanges,
  PostSubmission,
  toCommentChangesForm,
  toCommentForm,
  toPostChangesForm,
  toPostForm,
} from './submissions';

/** How many likes and dislikes a post has after a vote. */
export interface PostVotesReply {
  positive_votes_count: number;
  negative_votes_count: number;
}

interface PageReply {
  pagination: PaginationReply;
}

/** The posts, comments, votes and reviews of the feed, and what its screens know of one another. */
@Injectable({ providedIn: 'root' })
export class FeedService extends HomeFeedService {
  /** Whether the user may write in the room on the screen, which says so itself. */
  readonly publishAllowed = new BehaviorSubject(false);
  readonly publishAllowed$ = this.publishAllowed.asObservable();

  private readonly selectedRoomId = new BehaviorSubject<number | null>(null);
  private readonly activeOverlayRefs = new Set<OverlayRef>();

  constructor() {
    super();
    inject(SessionService).ended$.subscribe(() => {
      this.publishAllowed.next(false);
      this.selectedRoomId.next(null);
    });
  }

  setSelectedRoomId(id: number | null): void {
    this.selectedRoomId.next(id);
  }

  /** The room that was opened last: it stays so on the page of a post and in the drawer for new ones. */
  getSelectedRoomId(): Observable<number | null> {
    return this.selectedRoomId.asObservable();
  }

  /** Remembers a tooltip until it closes. */
  trackOverlayRef(overlayRef: OverlayRef): void {
    this.activeOverlayRefs.add(overlayRef);
    overlayRef.detachments().subscribe(() => this.activeOverlayRefs.delete(overlayRef));
  }

  detachAllTooltips(): void {
    for (const overlayRef of this.activeOverlayRefs) overlayRef.dispose();
  }

  getPostDetails(postId: number): Observable<PostDetails> {
    const url = this.api.engagement(environment.feedRoomPostDetailsApiEndpoint, postId);
    return this.http.get<PostDetailsReply>(url).pipe(this.mapper.map(PostDetailsMapper));
  }

  getEditablePostDetails(postId: number): Observable<EditablePost> {
    const url = this.api.engagement(environment.engGetEditablePostDetailsApiEndpoint, postId);
    return this.http.get<EditablePostReply>(url).pipe(this.mapper.map(EditablePostMapper));
  }

  createPost(roomId: number, post: PostSubmission): Observable<unknown> {
    return this.http.post(
      this.api.engagement(environment.feedRoomPosts2ApiEndpoint, roomId),
      toPostForm(post),
    );
  }

  updatePost(postId: number, changes: PostChanges): Observable<PostDetails> {
    const url = this.api.engagement(environment.engUpdatePostApiEndpoint, postId);
    return this.http
      .patch<PostDetailsReply>(url, toPostChangesForm(changes))
      .pipe(this.mapper.map(PostDetailsMapper));
  }

  deletePost(postId: number): Observable<unknown> {
    return this.http.delete(this.api.engagement(environment.feedRoomRemovePostApiEndpoint, postId));
  }

  markPostAsRead(postId: number): Observable<unknown> {
    return this.http.post(this.api.engagement(environment.engCommunicationMarkPostAsRead, postId), {});
  }

  /** 1 is a like, -1 a dislike. Another vote has to be removed before. */
  createPostVote(postId: number, vote: 1 | -1): Observable<PostVotesReply> {
    const url = this.api.engagement(environment.postCreateVoteApiEndpoint, postId);
    return this.http.post<PostVotesReply>(url, { vote });
  }

  removePostVote(postId: number): Observable<PostVotesReply> {
    const url = this.api.engagement(environment.postRemoveVoteApiEndpoint, postId);
    return this.http.post<PostVotesReply>(url, {});
  }

  /** Who likes a post, or who dislikes it. */
  getPostUserReactions(
    postId: number,
    page: number,
    listType: PostReactionUserListType,
  ): Observable<FeedPage<ReactionUser>> {
    const url = this.api.engagement(environment.engGetPostUserReactionsApiEndpoint, postId);
    const type = listType === PostReactionUserListType.RECENT_LIKES ? 'like' : 'dislike';
    return this.http
      .get<PageReply & { reactions: EmployeeReply[] }>(url, { params: { type, page } })
      .pipe(
        map(({ reactions, pagination }) =>
          toListPage(this.mapper.mapEach(reactions, EmployeeMapper), pagination),
        ),
      );
  }

  /** The comments on a post, or the replies to one of them. */
  getPostComments(postId: number, page: number, parentId?: number): Observable<FeedPage<FeedComment>> {
    const url = this.api.engagement(environment.feedRoomComments2ApiEndpoint, postId);
    const params = { page, ...(parentId && { parent_id: parentId }) };
    return this.http
      .get<PageReply & { comments: CommentReply[] }>(url, { params })
      .pipe(
        map(({ comments, pagination }) =>
          toListPage(this.mapper.mapEach(comments, CommentMapper), pagination),
        ),
      );
  }

  /** The page where a new comment stands: comments begin with the newest, the replies to one with the oldest. */
  getNewestComments(postId: number, parentId?: number): Observable<readonly FeedComment[]> {
    const getPage = (page: number) => this.getPostComments(postId, page, parentId);
    return getPage(1).pipe(
      switchMap((page) => (parentId && page.totalPages > 1 ? getPage(page.totalPages) : of(page))),
      map(({ items }) => items),
    );
  }

  /** A comment as it is now, if it is still there. The service has only lists. */
  findComment(postId: number, id: number, parentId?: number): Observable<FeedComment | undefined> {
    return findInPages(
      (page) => this.getPostComments(postId, page, parentId),
      (comment) => comment.id === id,
    );
  }

  createComment(
    postId: number,
    text: string,
    parentId?: number,
    mentionedEmployeeIds?: readonly number[],
    attachments?: CommentAttachments,
  ): Observable<FeedComment> {
    const url = this.api.engagement(environment.feedRoomCommentsApiEndpoint, postId);
    return this.http
      .post<{ comment: EditedCommentReply }>(
        url,
        toCommentForm(text, parentId, mentionedEmployeeIds, attachments),
      )
      .pipe(
        map(({ comment }) => comment),
        this.mapper.map(NewCommentMapper),
      );
  }

  editComment(
    commentId: number,
    text: string,
    mentionedEmployeeIds?: readonly number[],
    attachments?: CommentAttachments,
  ): Observable<EditedComment> {
    const url = this.api.engagement(environment.feedRoomEditCommentApiEndpoint, commentId);
    return this.http
      .patch<{ comment: EditedCommentReply }>(
        url,
        toCommentChangesForm(text, mentionedEmployeeIds, attachments),
      )
      .pipe(
        map(({ comment }) => comment),
        this.mapper.map(EditedCommentMapper),
      );
  }

  deleteComment(commentId: number): Observable<unknown> {
    return this.http.delete(this.api.engagement(environment.feedRoomEditCommentApiEndpoint, commentId));
  }

  createCommentVote(commentId: number): Observable<PostVotesReply> {
    const url = this.api.engagement(environment.commentCreateVoteApiEndpoint, commentId);
    return this.http.post<PostVotesReply>(url, { vote: 1 });
  }

  removeCommentVote(commentId: number): Observable<PostVotesReply> {
    const url = this.api.engagement(environment.commentRemoveVoteApiEndpoint, commentId);
    return this.http.post<PostVotesReply>(url, null);
  }

  /** Reports a comment to those who look after the feed. */
  flagComment(commentId: number): Observable<unknown> {
    return this.http.post(this.api.engagement(environment.engCreateCommentReportApiEndpoint, commentId), {});
  }

  getRoomReviews(page: number): Observable<FeedPage<FeedReview>> {
    const url = this.api.engagement(environment.feedRoomReviewsApiEndpoint);
    return this.http
      .get<PageReply & { reviews: FeedReviewReply[] }>(url, { params: { page } })
      .pipe(
        map(({ reviews, pagination }) =>
          toListPage(this.mapper.mapEach(reviews, FeedReviewMapper), pagination),
        ),
      );
  }

  createReviewVote(reviewId: number): Observable<{ likes_count: number }> {
    const url = this.api.engagement(environment.reviewCreateVoteApiEndpoint, reviewId);
    return this.http.post<{ likes_count: number }>(url, {});
  }

  removeReviewVote(reviewId: number): Observable<{ likes_count: number }> {
    const url = this.api.engagement(environment.reviewRemoveVoteApiEndpoint, reviewId);
    return this.http.post<{ likes_count: number }>(url, {});
  }

  /** Who may be mentioned in a post of a room, or in a comment on a post. */
  getEngTaggableEmployees(
    search: string,
    resourceId: number,
    resourceType: 'room' | 'post',
  ): Observable<CompanyUser[]> {
    const url = this.api.engagement(environment.taggableEmployeesApiEndpoint);
    const params = { q: search, resource_id: resourceId, resource_type: resourceType };
    return this.http.get<{ employees: EmployeeReply[] }>(url, { params }).pipe(
      map(({ employees }) => employees),
      this.mapper.mapEach(EmployeeMapper),
    );
  }
}
