import { ChangeDetectionStrategy, Component, inject, input, viewChild } from '@angular/core';
import { LikeDislikeComponent } from '@app/widgets/components';
import { LikedReview, ReviewLikesService } from './review-likes.service';

/** The likes of a review, with the user's own. */
@Component({
  selector: 'orvel-review-likes',
  imports: [LikeDislikeComponent],
  template: `
    <orvel-like-dislike
      [dislikeAllowed]="false"
      [likesCount]="review().likesCount"
      [isLiked]="review().isLiked"
      [hideLabels]="hideLabels()"
      (onToggleLike)="toggleLike()"
    />
  `,
  styles: `
    :host {
      --orvel-icon-font-size: 2.2rem;

      display: flex;
      align-items: center;
      min-height: 4.4rem;
    }

    orvel-like-dislike {
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewLikesComponent {
  private readonly reviewLikesService = inject(ReviewLikesService);

  readonly review = input.required<LikedReview>();
  readonly hideLabels = input(false);

  private readonly likes = viewChild.required(LikeDislikeComponent);

  protected toggleLike(): void {
    this.reviewLikesService.toggleLike(this.review()).subscribe({ error: () => this.likes().unlock() });
  }
}
