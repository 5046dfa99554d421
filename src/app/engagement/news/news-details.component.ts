import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  numberAttribute,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import {
  BreadcrumbService,
  I18nPipe,
  InitialsMapper,
  ListPage,
  NotificationService,
  OperatorService,
  OrvelDatePipe,
  PlatformService,
  Sending,
  SettingsService,
  UserService,
  searchList,
  unescapeSlugBrackets,
} from '@app/core';
import { AvatarComponent, DrawerComponent, PillComponent, ViewHeaderComponent } from '@app/ui/components';
import { CountedPipe, Loaded, PagedList } from '@app/widgets';
import {
  ContainerComponent,
  LoadingComponent,
  MarkupComponent,
  PageComponent,
  ShowMoreComponent,
} from '@app/widgets/components';
import { Observable, map, of, tap } from 'rxjs';
import { ArticleSkeletonComponent } from '../article-skeleton.component';
import { isSameText } from '../same-text';
import { IframeEmbedPipe } from './iframe-embed.pipe';
import { NewsCommentsComponent } from './news-comments.component';
import { NewsPreviewService } from './news-preview.service';
import { NewsComment } from './news.models';
import { NewsService } from './news.service';

/** Comments have no number. */
const identifyComment = ({ username, date, comment }: NewsComment) =>
  [username, Number(date), comment].join();

/** A news item with its comments, or what it will look like: "/preview" ends the address then. */
@Component({
  selector: 'orvel-news-details',
  imports: [
    ArticleSkeletonComponent,
    AvatarComponent,
    ContainerComponent,
    CountedPipe,
    DrawerComponent,
    I18nPipe,
    IframeEmbedPipe,
    LoadingComponent,
    MarkupComponent,
    NewsCommentsComponent,
    NgTemplateOutlet,
    OrvelDatePipe,
    PageComponent,
    PillComponent,
    ShowMoreComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './news-details.component.html',
  styleUrls: ['../article.scss', './news-details.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewsDetailsComponent {
  private readonly newsService = inject(NewsService);
  private readonly notificationService = inject(NotificationService);
  private readonly previewService = inject(NewsPreviewService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly settingsService = inject(SettingsService);
  private readonly user = toSignal(inject(UserService).currentUser$);
  protected readonly initialsMapper = inject(InitialsMapper);

  readonly id = input.required({ transform: numberAttribute });
  readonly title = input('', { transform: unescapeSlugBrackets });

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly areAllCommentsShown = linkedSignal({ source: this.id, computation: () => false });
  protected readonly hasComments = this.settingsService.isSettingEnabled('newsComments');
  protected readonly activeOperator = toSignal(
    inject(OperatorService).operators$.pipe(
      map((operators) => operators.find((operator) => operator.default)),
    ),
  );

  private readonly isPreview = computed(() => this.title() === 'preview');
  /** Known before the item is. */
  protected readonly addressTitle = computed(() => (this.isPreview() ? '' : this.title()));
  protected readonly post = new Loaded(() =>
    this.isPreview()
      ? this.previewService.getNewsPreview(this.id())
      : this.newsService.getNewsById(this.id()),
  );

  protected readonly comments = new PagedList((page) => this.getComments(page), identifyComment);
  protected readonly commentsCount = computed(
    () => this.comments.totalCount() || this.comments.items().length,
  );
  protected readonly comment = new Sending('comment on news');
  protected readonly commentDraft = computed(() => this.newsService.commentDrafts.get(this.id()));

  constructor() {
    inject(BreadcrumbService).followTitle(() => {
      const post = this.post.value();
      return this.addressTitle() || (post && (post.title || 'common.untitled'));
    });
  }

  protected addComment(): void {
    const id = this.id();
    const draft = this.commentDraft();
    const text = draft.comment.value.trim();
    const comments$ = this.newsService.getNewsCommentsById(id).pipe(map(({ result }) => result));
    const isSame = ({ username, comment }: NewsComment) =>
      username === this.user()?.name && isSameText(text, comment, this.sanitizer);
    this.comment.send(this.newsService.postComment(id, text), {
      about: id,
      text,
      success: 'comments.added',
      search: searchList(comments$, isSame, this.comments.value(), identifyComment),
      onSuccess: (added) => {
        if (id === this.id()) this.comments.add(added);
      },
      onFailure: draft.take(),
    });
  }

  private getComments(page: number): Observable<ListPage<NewsComment>> {
    if (this.isPreview()) return of({ items: [], totalCount: 0 });
    return this.newsService.getNewsCommentsById(this.id(), page).pipe(
      map(({ result, next, count }) => ({ items: result, nextPage: next, totalCount: count })),
      // On phones the comments, and that they are missing, are out of sight.
      tap({ error: () => this.notificationService.showToast('error', 'common.error') }),
    );
  }
}
