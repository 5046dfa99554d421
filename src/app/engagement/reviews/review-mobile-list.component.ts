import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { UserInfo } from '@app/core';
import { WholeListComponent } from '../profile-lists/whole-list.component';
import { ReviewListComponent } from './review-list.component';

/** All that guests say about one employee. */
@Component({
  selector: 'orvel-review-mobile-list',
  imports: [ReviewListComponent, WholeListComponent],
  template: `
    <orvel-whole-list
      title="review.title"
      [isAddressed]="!!reviewId()"
      (onBack)="onBack.emit()"
      (onClose)="onClose.emit()"
    >
      <orvel-review-list [userInfo]="userInfo()" [reviewId]="reviewId()" [hideReviewsHeader]="true" />
    </orvel-whole-list>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewMobileListComponent {
  readonly userInfo = input.required<UserInfo>();
  /** The one to open. */
  readonly reviewId = input<number>();
  readonly onBack = output();
  readonly onClose = output();
}
