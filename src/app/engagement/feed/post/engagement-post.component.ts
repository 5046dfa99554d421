import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  I18nPipe,
  I18nService,
  InitialsMapper,
  NavigationLinks,
  OrvelDatePipe,
  SettingsService,
  UserService,
  painted,
} from '@app/core';
import { AvatarComponent, OrvelActionButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { EmptyStateComponent, ShowMoreComponent } from '@app/widgets/components';
import { firstValueFrom } from 'rxjs';
import { PostListItem } from '../feed.models';
import { FeedService } from '../feed.service';
import { DeleteAtSymbolPipe } from '../mentions/delete-at-symbol.pipe';
import { FeedPostService } from './feed-post.service';
import { PostMediaComponent } from './post-media.component';
import { PostVotesComponent } from './post-votes.component';
import { PostVotes } from './post-votes.service';

/** A post in its room. */
@Component({
  selector: 'orvel-engagement-post',
  imports: [
    AvatarComponent,
    DeleteAtSymbolPipe,
    EmptyStateComponent,
    I18nPipe,
    OrvelActionButtonComponent,
    OrvelDatePipe,
    OrvelIconComponent,
    PluralizePipe,
    PostMediaComponent,
    PostVotesComponent,
    ShowMoreComponent,
  ],
  templateUrl: './engagement-post.component.html',
  styleUrl: './engagement-post.component.scss',
  host: { '[class.first]': 'isFirst()', '[class.last]': 'isLast()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EngagementPostComponent {
  private readonly feedPostService = inject(FeedPostService);
  private readonly feedService = inject(FeedService);
  private readonly i18nService = inject(I18nService);
  private readonly initialsMapper = inject(InitialsMapper);
  private readonly router = inject(Router);
  private readonly userService = inject(UserService);

  readonly post = input.required<PostListItem>();
  readonly isFirst = input(false);
  readonly isLast = input(false);
  /** After the user's vote; the host passes it back in. */
  readonly votesChange = output<PostVotes>();

  /** From now on the browser knows how much room the card takes, also while it is out of sight. */
  protected readonly hasBeenPainted = signal(false);
  protected readonly areCommentsOpen = signal(false);
  protected readonly hasDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$, {
    requireSync: true,
  });
  protected readonly ownerName = computed(
    () => this.post().owner.name || this.i18nService.translate('common.inactive-user'),
  );
  protected readonly initials = computed(() => this.initialsMapper.map(this.ownerName()));

  constructor() {
    void painted().then(() => this.hasBeenPainted.set(true));
  }

  protected toggleComments(): void {
    this.areCommentsOpen.update((areOpen) => !areOpen);
  }

  protected toggleActionsMenu(click: MouseEvent): void {
    this.feedPostService.triggerActionsMenu(click, this.post());
  }

  protected navigateToUser(click: MouseEvent, id: number): void {
    this.userService.navigateToUserProfile(id, click.ctrlKey);
  }

  protected async goToDetails(): Promise<void> {
    const roomId = await firstValueFrom(this.feedService.getSelectedRoomId());
    await this.router.navigate([NavigationLinks.Feed.link, this.post().id], { queryParams: { roomId } });
  }
}
