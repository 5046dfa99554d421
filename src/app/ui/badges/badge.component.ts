import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { BadgeType } from './badge-type';

interface Badge {
  text: string;
  color: 'brand' | 'success' | 'warning' | 'error' | 'neutral' | 'none';
  icon?: string;
}

const BADGES: Partial<Record<BadgeType, Badge>> = {
  [BadgeType.Pending]: { text: 'common.pending', color: 'warning', icon: 'clock' },
  [BadgeType.Ongoing]: { text: 'common.ongoing', color: 'neutral', icon: 'clock' },
  [BadgeType.Validated]: { text: 'evaluation.validated', color: 'success', icon: 'check' },
  [BadgeType.Assigned]: { text: 'common.assigned', color: 'success' },
  [BadgeType.PendingShift]: { text: 'common.pending', color: 'warning' },
  [BadgeType.Accepted]: { text: 'common.accepted', color: 'success' },
  [BadgeType.Rejected]: { text: 'common.rejected', color: 'error' },
  [BadgeType.Declined]: { text: 'shift-proposal.declined', color: 'error' }, // by the user
  [BadgeType.Preference]: { text: 'common.preference', color: 'neutral' },
  [BadgeType.Unanswered]: { text: 'common.unanswered', color: 'neutral' },
  [BadgeType.ReadConfirmationRequired]: {
    text: 'feed.post.read-confirmation-required',
    color: 'neutral',
    icon: 'whitepaper',
  },
  [BadgeType.Read]: { text: 'feed.post.read', color: 'success', icon: 'check' },
  [BadgeType.Overdue]: { text: 'tile.overdue', color: 'error' },
  [BadgeType.MarkAsReviewed]: { text: 'tile.mark-as-viewed', color: 'brand' },
  [BadgeType.Viewed]: { text: 'tile.viewed', color: 'brand', icon: 'check' },
  [BadgeType.Booked]: { text: 'training-session.booked-status', color: 'brand', icon: 'check' },
  [BadgeType.Tick]: { text: 'common.completed', color: 'success', icon: 'check' }, // only heard, not seen
  [BadgeType.Error]: { text: 'common.error.status', color: 'error', icon: 'error' },
  [BadgeType.RSVP]: { text: 'common.rsvp', color: 'warning' },
};

/** The small coloured label that tells the state of an item. */
@Component({
  selector: 'orvel-badge',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <div class="badge">
      @if (badge(); as badge) {
        <div
          class="status"
          [class]="['badge--' + type(), badge.color]"
          [class.badge--plain]="noBg()"
          [class.badge--icon-on-phone]="hideTextOnMobile()"
        >
          @if (badge.icon) {
            <orvel-icon [icon]="badge.icon" />
          }
          <span>{{ badge.text | i18n }}</span>
        </div>
      }
    </div>
  `,
  styleUrl: './badge.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BadgeComponent {
  readonly type = input(BadgeType.None);
  readonly text = input('');
  readonly isCompleted = input(false);
  readonly isIncomplete = input(false);
  readonly noBg = input(false);
  readonly hideTextOnMobile = input(false);

  protected readonly badge = computed<Badge | undefined>(() =>
    this.type() === BadgeType.Status ? { text: this.text(), color: this.statusColor() } : BADGES[this.type()],
  );

  private statusColor(): Badge['color'] {
    if (this.isCompleted()) return this.isIncomplete() ? 'none' : 'success';
    return this.isIncomplete() ? 'neutral' : 'brand';
  }
}
