import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PlatformService } from '@app/core';
import { TryAgainComponent } from '@app/ui/components';
import { VoteButtonComponent } from '@app/widgets/components';
import { filter } from 'rxjs';
import { PostListItem, RecentVoter } from '../feed.models';
import { PostReactionUserListType } from '../feed.tables';
import { OverlayTooltipDirective } from '../overlay-tooltip/overlay-tooltip.directive';
import {
  PostReactionTooltipComponent,
  PostReactionTooltipData,
} from '../reactions/post-reaction-tooltip.component';
import { ReactionUserDrawerComponent } from '../reactions/reaction-user-drawer.component';
import { PostVotes, PostVotesService, Vote } from './post-votes.service';

/** With more votes than this, all names are in a list of their own. */
const MAX_NAMES_IN_TOOLTIP = 10;

/** The likes and dislikes of a post, with the names behind them. */
@Component({
  selector: 'orvel-post-votes',
  imports: [OverlayTooltipDirective, ReactionUserDrawerComponent, TryAgainComponent, VoteButtonComponent],
  templateUrl: './post-votes.component.html',
  styles: `
    :host {
      display: flex;
      gap: var(--orvel-space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostVotesComponent {
  private readonly postVotesService = inject(PostVotesService);

  readonly post = input.required<PostVotes & Pick<PostListItem, 'id' | 'likesAllowed' | 'dislikesAllowed'>>();
  /** What the service says after the user's vote; the host passes it back in. */
  readonly votesChange = output<PostVotes>();

  protected readonly isVoting = computed(() => this.postVotesService.isVoting(this.post()));
  protected readonly lists = PostReactionUserListType;
  protected readonly tooltip = PostReactionTooltipComponent;
  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly tooltipWidth = computed(() => (this.isMobile() ? '100%' : '150px'));
  protected readonly likes = computed(() => {
    const { likesCount, recentLikes } = this.post();
    return this.toTooltipData(PostReactionUserListType.RECENT_LIKES, likesCount, recentLikes);
  });
  protected readonly dislikes = computed(() => {
    const { dislikesCount, recentDislikes } = this.post();
    return this.toTooltipData(PostReactionUserListType.RECENT_DISLIKES, dislikesCount, recentDislikes);
  });
  /** Whose names are in the drawer; null while it is closed. */
  protected readonly reactionUserListType = signal<PostReactionUserListType | null>(null);

  constructor() {
    this.postVotesService.votes$
      .pipe(
        filter(({ id }) => id === this.post().id),
        takeUntilDestroyed(),
      )
      .subscribe((votes) => this.votesChange.emit(votes));
  }

  protected vote(vote: Vote): void {
    this.postVotesService.toggleVote(this.post(), vote);
  }

  protected tooltipEventHandler(event: string, type: PostReactionUserListType): void {
    this.reactionUserListType.set(event === 'see-more' ? type : null);
  }

  private toTooltipData(
    type: PostReactionUserListType,
    count: number,
    postReactionList: RecentVoter[],
  ): PostReactionTooltipData {
    const showSeeMoreButton = count > MAX_NAMES_IN_TOOLTIP;
    return { type, postReactionList, showSeeMoreButton, postId: this.post().id };
  }
}
