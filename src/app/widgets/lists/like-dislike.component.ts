import {
  ChangeDetectionStrategy,
  Component,
  OnChanges,
  OutputEmitterRef,
  input,
  output,
} from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '../text/pluralize.pipe';

/**
 * The votes on something, and the user's own. The host sends a vote and passes the new counts back in; until then the
 * buttons take no other. When the request fails, it calls `unlock`.
 */
@Component({
  selector: 'orvel-like-dislike',
  imports: [OrvelIconComponent, PluralizePipe],
  templateUrl: './like-dislike.component.html',
  styleUrl: './like-dislike.component.scss',
  host: {
    class: 'like-dislike',
    '[class]': '"like-dislike--" + size()',
    '[class.like-dislike--bordered]': 'bordered()',
    '[class.like-dislike--bordered--liked]': 'bordered() && isLiked()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LikeDislikeComponent implements OnChanges {
  readonly size = input<'medium' | 'small'>('medium');
  readonly bordered = input(false);
  readonly likeAllowed = input(true);
  readonly dislikeAllowed = input(true);
  readonly likesCount = input(0);
  readonly dislikesCount = input(0);
  readonly isLiked = input(false);
  readonly isDisliked = input(false);
  readonly hideLabels = input(false);
  readonly onToggleLike = output();
  readonly onToggleDislike = output();
  private disabled = false;

  ngOnChanges(): void {
    this.unlock();
  }

  unlock(): void {
    this.disabled = false;
  }

  protected toggleLike(): void {
    this.report(this.onToggleLike);
  }

  protected toggleDislike(): void {
    this.report(this.onToggleDislike);
  }

  private report(vote: OutputEmitterRef<void>): void {
    if (this.disabled) return;
    this.disabled = true;
    vote.emit();
  }
}
