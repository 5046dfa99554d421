import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AvatarInfoComponent } from '@app/ui/components';
import { FeedReview } from '../feed/feed.models';
import { CompanyResponseComponent } from './company-response.component';
import { ReviewLikesComponent } from './review-likes.component';
import { ReviewerComponent } from './reviewer.component';

/** What a guest says about an employee, as a card of the feed. */
@Component({
  selector: 'orvel-review',
  imports: [AvatarInfoComponent, CompanyResponseComponent, ReviewLikesComponent, ReviewerComponent],
  template: `
    @let shown = review();
    @let employee = shown.reviewedEmployee;
    <orvel-reviewer [reviewer]="shown.reviewer" [rating]="shown.rating" [createdAt]="shown.createdAt" />
    <orvel-avatar-info
      mode="thumbnail"
      [thumbnailUrl]="employee.avatarUrl ?? ''"
      [initials]="employee.initials"
      [fullName]="employee.fullName"
      [ocupation]="employee.job"
      [businessUnit]="employee.company?.name"
      [hideStatus]="true"
    />
    <p>{{ shown.comment }}</p>
    @if (shown.response; as response) {
      <orvel-company-response [response]="response" [company]="shown.company" />
    }
    <orvel-review-likes [review]="shown" />
  `,
  styles: `
    :host {
      --company-response-bg: var(--orvel-color-base-50);

      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-16);
    }

    orvel-avatar-info {
      padding: 14px 16px;
      border-radius: 12px;
      background: var(--orvel-color-base-50);
    }

    p {
      overflow-wrap: anywhere;
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-reading);
      text-wrap: pretty;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReviewComponent {
  readonly review = input.required<FeedReview>();
}
