import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReceivedReview } from './review.models';
import { ReviewerComponent } from './reviewer.component';

/** What a guest has written about the employee whose profile this is. */
@Component({
  selector: 'orvel-review-profile',
  imports: [ReviewerComponent],
  template: `
    @let shown = review();
    <orvel-reviewer
      [reviewer]="shown.reviewer"
      [rating]="shown.rating"
      [createdAt]="shown.createdAt"
      [showsDate]="true"
    />
    <p>{{ shown.comment }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-12);
    }

    p {
      overflow-wrap: anywhere;
      font: var(--orvel-text-reading);
      text-wrap: pretty;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewProfileComponent {
  readonly review = input.required<ReceivedReview>();
}
