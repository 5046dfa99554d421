import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { FeedReview } from '../feed/feed.models';
import { FeedService } from '../feed/feed.service';
import { findInPages } from '../find-in-pages';
import { ReactionsService } from '../reactions.service';

/** What a like changes of a review, in the feed and on a profile. */
export type LikedReview = Pick<FeedReview, 'id' | 'likesCount' | 'isLiked'>;

/** The user's likes of what guests say. */
@Injectable({ providedIn: 'root' })
export class ReviewLikesService extends ReactionsService<LikedReview> {
  private readonly feedService = inject(FeedService);

  toggleLike(review: LikedReview): void {
    const { id, isLiked } = review;
    const reply$ = isLiked ? this.feedService.removeReviewVote(id) : this.feedService.createReviewVote(id);
    this.sendLike(
      review,
      reply$.pipe(map(({ likes_count: likesCount }) => ({ likesCount, isLiked: !isLiked }))),
    );
  }

  protected identify({ id }: LikedReview): string {
    return `${id}`;
  }

  protected getLikes({ id }: LikedReview): Observable<Partial<LikedReview> | undefined> {
    return findInPages(
      (page) => this.feedService.getRoomReviews(page),
      (review) => review.id === id,
    ).pipe(map((review) => review && { likesCount: review.likesCount, isLiked: review.isLiked }));
  }
}
