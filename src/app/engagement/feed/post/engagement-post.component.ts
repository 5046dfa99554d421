import { ChangeDetectionStrategy, Component, inject, input, output, signal } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks, OrvelDatePipe } from '@app/core';
import { OrvelIconComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { CountedPipe, PickerConnectorService, PluralizePipe } from '@app/widgets';
import { MarkupComponent, ShowMoreComponent } from '@app/widgets/components';
import { firstValueFrom } from 'rxjs';
import { NavigateToProfileDirective } from '../comments/navigate-to-profile.directive';
import { PostCommentComponent } from '../comments/post-comment.component';
import { PostListItem } from '../feed.models';
import { FeedService } from '../feed.service';
import { DeleteAtSymbolPipe } from '../mentions/delete-at-symbol.pipe';
import { PostAuthorComponent } from './post-author.component';
import { PostMediaComponent } from './post-media.component';
import { PostVotesComponent } from './post-votes.component';
import { PostVotes } from './post-votes.service';

/** A post in its room. */
@Component({
  selector: 'orvel-engagement-post',
  imports: [
    CountedPipe,
    DeleteAtSymbolPipe,
    I18nPipe,
    MarkupComponent,
    NavigateToProfileDirective,
    OrvelDatePipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PluralizePipe,
    PostAuthorComponent,
    PostCommentComponent,
    PostMediaComponent,
    PostVotesComponent,
    ShowMoreComponent,
    TryAgainComponent,
  ],
  providers: [PickerConnectorService], // the GIFs chosen on one card are no other's
  templateUrl: './engagement-post.component.html',
  styleUrl: './engagement-post.component.scss',
  host: { '[class.first]': 'isFirst()', '[class.last]': 'isLast()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EngagementPostComponent {
  private readonly feedService = inject(FeedService);
  private readonly router = inject(Router);

  readonly post = input.required<PostListItem>();
  readonly isFirst = input(false);
  readonly isLast = input(false);
  /** After the user's vote; the host passes it back in. */
  readonly votesChange = output<PostVotes>();

  protected readonly areCommentsOpen = signal(false);

  protected toggleComments(): void {
    this.areCommentsOpen.update((areOpen) => !areOpen);
  }

  protected async goToDetails(): Promise<void> {
    const roomId = await firstValueFrom(this.feedService.getSelectedRoomId());
    await this.router.navigate([NavigationLinks.Feed.link, this.post().id], { queryParams: { roomId } });
  }
}
