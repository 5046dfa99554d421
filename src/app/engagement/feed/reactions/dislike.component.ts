import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { VoteButtonDirective } from './vote-button.directive';

@Component({
  selector: 'orvel-dislike',
  imports: [OrvelIconComponent, PluralizePipe],
  templateUrl: './vote-button.html',
  styleUrl: './vote-button.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DislikeComponent extends VoteButtonDirective {
  readonly dislikesCount = input(0);
  readonly isDisliked = input(false);
  readonly onToggleDislike = output();

  protected override readonly vote = {
    count: this.dislikesCount,
    isGiven: this.isDisliked,
    icon: 'thumb-down',
    givenIcon: 'thumbs-down-fill',
    singularKey: 'feed-post.dislike',
    pluralKey: 'feed-post.dislikes',
    toggled: this.onToggleDislike,
  };
}
