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
  signal,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import {
  BreadcrumbService,
  I18nPipe,
  InitialsMapper,
  ListPage,
  NotificationService,
  OperatorService,
  OrvelDatePipe,
  PlatformService,
  SessionService,
  SettingsService,
  UnsentTextsService,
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
import { Observable, finalize, map, of, takeUntil, tap } from 'rxjs';
import { IframeEmbedPipe } from './iframe-embed.pipe';
import { NewsCommentForm, NewsCommentsComponent } from './news-comments.component';
import { NewsPreviewService } from './news-preview.service';
import { NewsComment } from './news.models';
import { NewsService } from './news.service';

const COMMENT_MAX_LENGTH = 250;

const createCommentForm = (): NewsCommentForm =>
  new FormGroup({
    comment: new FormControl('', {
      nonNullable: true,
      validators: Validators.maxLength(COMMENT_MAX_LENGTH),
    }),
  });

/** A news item with its comments, or what it will look like: "/preview" ends the address then. */
@Component({
  selector: 'orvel-news-details',
  imports: [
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
  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly newsService = inject(NewsService);
  private readonly notificationService = inject(NotificationService);
  private readonly previewService = inject(NewsPreviewService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  protected readonly initialsMapper = inject(InitialsMapper);

  readonly id = input.required({ transform: numberAttribute });
  readonly title = input<string>();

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
  protected readonly addressTitle = computed(() => (this.isPreview() ? undefined : this.title()));
  protected readonly post = new Loaded(() =>
    this.isPreview()
      ? this.previewService.getNewsPreview(this.id())
      : this.newsService.getNewsById(this.id()),
  );

  protected readonly comments = new PagedList(
    (page) => this.getComments(page),
    ({ username, date, comment }) => [username, Number(date), comment].join(),
  );
  protected readonly commentsCount = computed(
    () => this.comments.totalCount() || this.comments.items().length,
  );
  private readonly isSending = signal(false);
  protected readonly isLoading = computed(() => this.isSending() || this.comments.isLoading());
  /** One for each item, or what was meant for the former one would be sent to the next. */
  protected readonly commentForm = linkedSignal({ source: this.id, computation: createCommentForm });

  constructor() {
    inject(UnsentTextsService).watch(() => !!this.commentForm().value.comment);
    effect(() => {
      const title = this.addressTitle() ?? this.post.value()?.title;
      if (title !== undefined) untracked(() => this.appendTitleBreadcrumb(title));
    });
  }

  protected addComment(text: string): void {
    const id = this.id();
    const { comment } = this.commentForm().controls;
    comment.reset();
    this.isSending.set(true);
    this.newsService
      .postComment(id, text)
      .pipe(
        takeUntil(this.session.ended$),
        finalize(() => this.isSending.set(false)),
      )
      .subscribe({
        next: (added) => {
          if (id === this.id()) this.comments.value.update((others = []) => [added, ...others]);
          this.notificationService.showToast('success', 'comments.added');
        },
        error: () => {
          if (!comment.value) comment.setValue(text);
          this.notificationService.showToast('error', 'common.error');
        },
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

  private appendTitleBreadcrumb(title: string): void {
    this.breadcrumbService.appendBreadCrumb({ name: title || 'No headline coming' });
  }
}
