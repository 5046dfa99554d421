import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { VoteButtonComponent } from '@app/widgets/components';
import { LikedReview, ReviewLikesService } from './review-likes.service';

/** The likes of a review, with the user's own. */
@Component({
  selector: 'orvel-review-likes',
  imports: [VoteButtonComponent],
  template: `
    <orvel-vote-button
      [count]="review().likesCount"
      [isGiven]="review().isLiked"
      [isSending]="reviewLikesService.isLiking(review())"
      [hideLabel]="hideLabels()"
      (toggled)="reviewLikesService.toggleLike(review())"
    />
  `,
  styles: `
    :host {
      display: flex;
      margin-inline: -12px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewLikesComponent {
  protected readonly reviewLikesService = inject(ReviewLikesService);

  readonly review = input.required<LikedReview>();
  readonly hideLabels = input(false);
}
