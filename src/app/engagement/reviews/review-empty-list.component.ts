import { ChangeDetectionStrategy, Component } from '@angular/core';
import { EmptyStateComponent } from '@app/widgets/components';

/** No guest has written yet. */
@Component({
  selector: 'orvel-review-empty-list',
  imports: [EmptyStateComponent],
  template: `
    <orvel-empty-state
      imageUrl="/assets/images/shared/empty-states-illustrations/feed-reviews.png"
      title="review.no-reviews-yet"
      subtitle="review.take-first-step"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewEmptyListComponent {}
