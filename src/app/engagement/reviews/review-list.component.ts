import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { CaptionPipe, I18nPipe, UserInfo, injectOpenedNotification } from '@app/core';
import { DrawerComponent, SkeletonComponent } from '@app/ui/components';
import { PagedList, openNamedRecord } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { ProfileListHeaderComponent } from '../profile-lists/profile-list-header.component';
import { ReviewDetailsComponent } from './review-details.component';
import { ReviewEmptyListComponent } from './review-empty-list.component';
import { ReviewLikesService } from './review-likes.service';
import { ReviewProfileComponent } from './review-profile.component';
import { ReviewService } from './review.service';

/** What guests say about one employee. */
@Component({
  selector: 'orvel-review-list',
  imports: [
    CaptionPipe,
    DrawerComponent,
    I18nPipe,
    LoadingComponent,
    ProfileListHeaderComponent,
    ReviewDetailsComponent,
    ReviewEmptyListComponent,
    ReviewProfileComponent,
    SkeletonComponent,
  ],
  templateUrl: './review-list.component.html',
  styleUrl: '../profile-lists/rows.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewListComponent {
  private readonly reviewService = inject(ReviewService);

  readonly userInfo = input.required<UserInfo>();
  /** Without one, all of them come. */
  readonly reviewLimit = input<number>();
  readonly hideReviewsHeader = input(false);
  /** The one to open. */
  readonly reviewId = input<number>();
  readonly onSeeAll = output();

  private readonly userId = computed(() => this.userInfo().id ?? -1);
  private readonly openedNotification = injectOpenedNotification();
  protected readonly reviews = new PagedList((page) => {
    this.openedNotification(); // it may be about a new one
    return this.reviewService.getReceivedReviews(this.userId(), page);
  });
  protected readonly shownReviews = computed(() =>
    this.reviews.items().slice(0, this.reviewLimit() || undefined),
  );
  private readonly selectedId = signal<number | undefined>(undefined);
  protected readonly selectedReview = computed(() =>
    this.reviews.items().find(({ id }) => id === this.selectedId()),
  );

  constructor() {
    inject(ReviewLikesService).follow((change) =>
      this.reviews.value.update((reviews) => reviews?.map((review) => change(review))),
    );
    openNamedRecord(this.reviews, this.reviewId, (review) => this.selectedId.set(review?.id));
  }

  protected selectReview(id: number): void {
    this.selectedId.set(id);
  }

  protected clearReview(): void {
    this.selectedId.set(undefined);
  }
}
