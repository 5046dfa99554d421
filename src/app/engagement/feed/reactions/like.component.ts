import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { VoteButtonDirective } from './vote-button.directive';

@Component({
  selector: 'orvel-like',
  imports: [OrvelIconComponent, PluralizePipe],
  templateUrl: './vote-button.html',
  styleUrl: './vote-button.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LikeComponent extends VoteButtonDirective {
  readonly likesCount = input(0);
  readonly isLiked = input(false);
  readonly onToggleLike = output();

  protected override readonly vote = {
    count: this.likesCount,
    isGiven: this.isLiked,
    icon: 'thumb-up',
    givenIcon: 'thumbs-up-fill',
    singularKey: 'feed-post.like',
    pluralKey: 'feed-post.likes',
    toggled: this.onToggleLike,
  };
}
