import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CompanyResponseComponent } from './company-response.component';
import { ReviewLikesComponent } from './review-likes.component';
import { ReceivedReview } from './review.models';
import { ReviewProfileComponent } from './review-profile.component';

/** A review with the company's answer and its likes, in a drawer. */
@Component({
  selector: 'orvel-review-details',
  imports: [CompanyResponseComponent, ReviewLikesComponent, ReviewProfileComponent],
  template: `
    @let shown = review();
    <orvel-review-profile [review]="shown" />
    @if (shown.response; as response) {
      <orvel-company-response [response]="response" [company]="shown.company" />
    }
    <orvel-review-likes [review]="shown" [hideLabels]="true" />
  `,
  styles: `
    :host {
      --company-response-bg: var(--orvel-color-white);

      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-12);
      padding-block: 24px;
    }

    orvel-review-profile {
      padding: 16px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewDetailsComponent {
  readonly review = input.required<ReceivedReview>();
}
