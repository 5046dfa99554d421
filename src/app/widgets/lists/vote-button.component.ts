import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '../text/pluralize.pipe';

const KINDS = {
  like: {
    icon: 'thumb-up',
    givenIcon: 'thumbs-up-fill',
    singular: 'feed-post.like',
    plural: 'feed-post.likes',
  },
  dislike: {
    icon: 'thumb-down',
    givenIcon: 'thumbs-down-fill',
    singular: 'feed-post.dislike',
    plural: 'feed-post.dislikes',
  },
};

/** How many like or dislike something, and whether the user does. */
@Component({
  selector: 'orvel-vote-button',
  imports: [OrvelIconComponent, PluralizePipe],
  template: `
    @let label = count() | pluralize: look().singular : look().plural;
    <button
      type="button"
      class="hit-area"
      [attr.aria-disabled]="isSending()"
      [attr.aria-label]="count() + ' ' + label"
      [attr.aria-pressed]="isGiven()"
      (click)="toggle()"
    >
      <orvel-icon [icon]="isGiven() ? look().givenIcon : look().icon" />
      {{ count() }}
      @if (!hideLabel()) {
        <span>{{ label }}</span>
      }
    </button>
  `,
  styleUrl: './vote-button.component.scss',
  host: { '[class.small]': 'isSmall()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VoteButtonComponent {
  readonly kind = input<keyof typeof KINDS>('like');
  readonly count = input.required<number>();
  /** Whether the user's own vote is among them. */
  readonly isGiven = input(false);
  /** While the user's change is on its way, the button takes no other. */
  readonly isSending = input(false);
  readonly hideLabel = input(false);
  readonly isSmall = input(false);
  readonly toggled = output();

  protected readonly look = computed(() => KINDS[this.kind()]);

  protected toggle(): void {
    if (!this.isSending()) this.toggled.emit();
  }
}
