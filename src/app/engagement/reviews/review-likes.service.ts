import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { FeedReview } from '../feed/feed.models';
import { FeedService } from '../feed/feed.service';
import { ReactionsService } from '../reactions.service';

/** What a like changes of a review, in the feed and on a profile. */
export type LikedReview = Pick<FeedReview, 'id' | 'likesCount' | 'isLiked'>;

/** The user's likes of what guests say. */
@Injectable({ providedIn: 'root' })
export class ReviewLikesService extends ReactionsService<LikedReview> {
  private readonly feedService = inject(FeedService);

  toggleLike(review: LikedReview): Observable<unknown> {
    const { id, isLiked } = review;
    const reply$ = isLiked ? this.feedService.removeReviewVote(id) : this.feedService.createReviewVote(id);
    return this.send(
      review,
      reply$.pipe(map(({ likes_count: likesCount }) => ({ likesCount, isLiked: !isLiked }))),
    );
  }

  protected isSame(one: LikedReview, other: LikedReview): boolean {
    return one.id === other.id;
  }
}
