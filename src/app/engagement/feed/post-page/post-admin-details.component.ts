import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  numberAttribute,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  NavigationLinks,
  NotificationService,
  OrvelDatePipe,
  OutsideAddressService,
  PlatformService,
  Sending,
  injectOpenedNotification,
} from '@app/core';
import { BadgeType } from '@app/ui';
import {
  BadgeComponent,
  ButtonComponent,
  DrawerComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
  PillComponent,
  TryAgainComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { CountedPipe, Loaded, PickerConnectorService } from '@app/widgets';
import {
  ContainerComponent,
  LoadingComponent,
  MarkupComponent,
  PageComponent,
  ShowMoreComponent,
} from '@app/widgets/components';
import { map, tap } from 'rxjs';
import { ArticleSkeletonComponent } from '../../article-skeleton.component';
import { NavigateToProfileDirective } from '../comments/navigate-to-profile.directive';
import { PostCommentComponent } from '../comments/post-comment.component';
import { PostDetails } from '../feed.models';
import { FeedService } from '../feed.service';
import { ImagePreviewDirective } from '../image-preview/image-preview.directive';
import { PostAuthorComponent } from '../post/post-author.component';
import { PostMediaComponent } from '../post/post-media.component';
import { PostVotesComponent } from '../post/post-votes.component';
import { isTyped } from '../typed-text';
import { DownloadItemComponent } from './download-item.component';
import { replaceAtSymbol, updateAnchors } from './post-content';
import { TextEndDirective } from './text-end.directive';

/** A post in full, with its files and comments. */
@Component({
  selector: 'orvel-post-admin-details',
  imports: [
    ArticleSkeletonComponent,
    BadgeComponent,
    ButtonComponent,
    ContainerComponent,
    CountedPipe,
    DownloadItemComponent,
    DrawerComponent,
    I18nPipe,
    ImagePreviewDirective,
    LoadingComponent,
    MarkupComponent,
    NavigateToProfileDirective,
    NgTemplateOutlet,
    OrvelDatePipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PageComponent,
    PillComponent,
    PostAuthorComponent,
    PostCommentComponent,
    PostMediaComponent,
    PostVotesComponent,
    ShowMoreComponent,
    TextEndDirective,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  providers: [PickerConnectorService],
  templateUrl: './post-admin-details.component.html',
  styleUrls: ['../../article.scss', './post-admin-details.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostAdminDetailsComponent {
  private readonly feedService = inject(FeedService);
  private readonly notificationService = inject(NotificationService);
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly router = inject(Router);

  readonly id = input.required({ transform: numberAttribute });
  /** Where the post was opened. */
  readonly roomId = input(null, { transform: (id: unknown) => numberAttribute(id) || null });

  private readonly openedNotification = injectOpenedNotification();
  protected readonly post = new Loaded(() => {
    this.openedNotification(); // it may be about a new comment
    return this.feedService.getPostDetails(this.id()).pipe(
      map((post) => this.postContentHandler(post)),
      tap({ error: () => this.showError() }),
    );
  });
  protected readonly isContentTyped = computed(() => isTyped(this.post.value()?.content ?? ''));
  protected readonly readConfirmationStatus = computed(() =>
    this.post.value()?.currentUserHasMarkedAsRead ? BadgeType.Read : BadgeType.ReadConfirmationRequired,
  );
  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly filesInColumn = 2;
  protected readonly areAllFilesShown = linkedSignal({ source: this.id, computation: () => false });
  protected readonly areAllCommentsShown = linkedSignal({ source: this.id, computation: () => false });
  /** Until the end of the text has been seen. */
  protected readonly disableConfirmButton = linkedSignal({ source: this.id, computation: () => true });
  protected readonly confirmation = new Sending();

  constructor() {
    effect(() => this.feedService.setSelectedRoomId(this.roomId()));
    inject(EventNotifierService)
      .on(AppEventType.PostDeleted, AppEventType.PostUpdated)
      .pipe(takeUntilDestroyed())
      .subscribe(({ type, data }) => {
        if (data?.id !== this.id()) return;
        if (type === AppEventType.PostDeleted) this.onBack();
        else this.post.value.set(this.postContentHandler(data));
      });
  }

  protected change({ id }: PostDetails, changes: Partial<PostDetails>): void {
    this.post.value.update((post) => (post?.id === id ? { ...post, ...changes } : post));
  }

  protected confirmReadCommunication(post: PostDetails): void {
    const saved$ = this.feedService.getPostDetails(post.id);
    this.confirmation.send<unknown>(this.feedService.markPostAsRead(post.id), {
      search: { find: () => saved$.pipe(map((saved) => saved.currentUserHasMarkedAsRead || undefined)) },
      onSuccess: () => this.change(post, { currentUserHasMarkedAsRead: true }),
    });
  }

  protected downloadAll(url: string): void {
    void this.outsideAddressService.open(url);
  }

  private postContentHandler(post: PostDetails): PostDetails {
    return { ...post, content: updateAnchors(replaceAtSymbol(post.content)) };
  }

  /** Nothing leads back to a post that is gone. */
  private onBack(): void {
    void this.router.navigateByUrl(NavigationLinks.Feed.link, { replaceUrl: true });
  }

  private showError(): void {
    this.notificationService.showToast('error', 'common.error');
  }
}
