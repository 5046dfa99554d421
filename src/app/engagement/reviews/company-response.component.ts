import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/components';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { ReviewCompany, ReviewResponse } from '../feed/feed.models';

/** What the company answers to a review. */
@Component({
  selector: 'orvel-company-response',
  imports: [AvatarComponent, OrvelDateTimeDiffPipe],
  template: `
    @if (company(); as company) {
      <orvel-avatar mode="thumbnail" [initials]="company.name" [thumbnailUrl]="company.avatarUrl ?? ''" />
    }
    <div>
      <p class="name">{{ company()?.name }}</p>
      <time>{{ response().createdAt | orvelDateTimeDiff }}</time>
    </div>
    <p class="message">{{ response().message }}</p>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      align-items: center;
      gap: var(--orvel-space-12);
      padding: 16px;
      border-radius: 12px;
      background: var(--company-response-bg, transparent);
    }

    .name {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }

    time {
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }

    .message {
      grid-column: 1 / -1;
      overflow-wrap: anywhere;
      font: var(--orvel-text-reading);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyResponseComponent {
  readonly response = input.required<ReviewResponse>();
  readonly company = input<ReviewCompany>();
}
