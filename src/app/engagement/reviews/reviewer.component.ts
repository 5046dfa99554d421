import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { AvatarComponent } from '@app/ui/components';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { ReviewerInfo } from './review.models';
import { StarRatingComponent } from './star-rating.component';

/** Which guest has written a review, and when. */
@Component({
  selector: 'orvel-reviewer',
  imports: [AvatarComponent, I18nPipe, OrvelDatePipe, OrvelDateTimeDiffPipe, StarRatingComponent],
  template: `
    @let guest = reviewer();
    <div class="face">
      <orvel-avatar
        mode="thumbnail"
        size="l"
        [icon]="guest ? undefined : 'user'"
        [thumbnailUrl]="guest?.avatarUrl ?? ''"
        [initials]="guest?.initials ?? ''"
      />
      <orvel-star-rating [stars]="rating()" />
    </div>
    <div>
      <p class="caption">
        {{ (showsDate() ? 'review.customer-review' : 'feed.reviews.customer-review') | i18n }}
      </p>
      @if (guest) {
        <h3>{{ guest.fullName }}</h3>
      }
      <time>{{ showsDate() ? (createdAt() | orvelDate: 'long') : (createdAt() | orvelDateTimeDiff) }}</time>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      align-items: center;
      gap: var(--orvel-space-16);
    }

    .face {
      position: relative;
    }

    orvel-star-rating {
      position: absolute;
      bottom: -8px;
      left: 50%;
      translate: -50%;
    }

    .caption {
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-extra-small);
      font-weight: 600;
      letter-spacing: var(--orvel-tracking-overline);
      text-transform: uppercase;
    }

    h3 {
      overflow-wrap: anywhere;
      font: var(--orvel-text-label);
    }

    time {
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewerComponent {
  readonly reviewer = input<ReviewerInfo>();
  readonly rating = input(0);
  readonly createdAt = input<Date | null>(null);
  /** The date, and not how long ago that was. */
  readonly showsDate = input(false);
}
