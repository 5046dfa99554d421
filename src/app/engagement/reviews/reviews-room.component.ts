import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NotificationService } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { PagedList, PluralizePipe } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { tap } from 'rxjs';
import { FeedService } from '../feed/feed.service';
import { RoomOverviewComponent } from '../feed/rooms/room-overview.component';
import { ReviewEmptyListComponent } from './review-empty-list.component';
import { ReviewLikesService } from './review-likes.service';
import { ReviewComponent } from './review.component';

/** What guests say about everybody. */
@Component({
  selector: 'orvel-reviews-room',
  imports: [
    LoadingComponent,
    PluralizePipe,
    ReviewComponent,
    ReviewEmptyListComponent,
    RoomOverviewComponent,
    SkeletonComponent,
  ],
  template: `
    @if (reviews.value()) {
      @if (reviews.isEmpty()) {
        <orvel-review-empty-list />
      } @else {
        @let count = reviews.totalCount();
        <orvel-room-overview
          [text]="count | pluralize: 'review.own-review' : 'review.own-reviews' : { count }"
        />
      }
      <ul>
        @for (review of reviews.items(); track $index) {
          <li><orvel-review [review]="review" /></li>
        }
      </ul>
      <orvel-loading [of]="reviews" />
    } @else {
      <orvel-loading [of]="reviews">
        <orvel-skeleton />
        <orvel-skeleton />
      </orvel-loading>
    }
  `,
  styleUrl: '../feed/rooms/cards-room.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewsRoomComponent {
  private readonly feedService = inject(FeedService);
  private readonly notificationService = inject(NotificationService);

  protected readonly reviews = new PagedList(
    (page) =>
      this.feedService
        .getRoomReviews(page)
        .pipe(tap({ error: () => this.notificationService.showToast('error', 'review.error') })),
    (review) => review, // what comes on two pages stands there twice
  );

  constructor() {
    inject(ReviewLikesService).follow((change) =>
      this.reviews.value.update((reviews) => reviews?.map((review) => change(review))),
    );
  }
}
