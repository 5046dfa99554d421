import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CompanyUserMapper } from '@app/company';
import {
  I18nPipe,
  NotificationService,
  PlatformService,
  Sending,
  SessionService,
  UnsentTextsService,
  UserService,
} from '@app/core';
import { AvatarComponent, OrvelActionButtonComponent } from '@app/ui/components';
import {
  ContextMenuOption,
  ContextMenuService,
  GiphyGif,
  PickerConnectorService,
  PluralizePipe,
} from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { Observable, finalize, map, takeUntil, tap } from 'rxjs';
import { FeedComment, FeedPage } from '../feed.models';
import { FeedService } from '../feed.service';
import { CommentDraftsService } from './comment-drafts.service';
import { CommentForm, CommentInputType } from './comment-form';
import { CommentFormComponent } from './comment-form.component';
import { CommentThread } from './comment-thread';
import { CommentComponent } from './comment.component';

const OWN_COMMENT_OPTIONS: ContextMenuOption[] = [
  { key: 'edit', label: 'common.edit' },
  { key: 'delete', label: 'common.delete' },
];
const OTHER_COMMENT_OPTIONS: ContextMenuOption[] = [{ key: 'flag', label: 'common.flag' }];

/** How far above the lower edge of the page the field for a new comment is brought. */
const FIELD_HEIGHT_IN_VIEW = 250;

interface RequestEnd<Answer> {
  doneText?: string;
  errorText?: string;
  onDone?: (answer: Answer) => void;
}

/** The comments on a post, and the replies to one of them. The host provides a `PickerConnectorService`. */
@Component({
  selector: 'orvel-post-comment',
  imports: [
    AvatarComponent,
    CommentComponent,
    CommentFormComponent,
    I18nPipe,
    LoadingComponent,
    NgTemplateOutlet,
    OrvelActionButtonComponent,
    PluralizePipe,
  ],
  templateUrl: './post-comment.component.html',
  styleUrl: './post-comment.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostCommentComponent {
  private readonly companyUserMapper = inject(CompanyUserMapper);
  private readonly contextMenuService = inject(ContextMenuService);
  private readonly drafts = inject(CommentDraftsService);
  private readonly feedService = inject(FeedService);
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);
  private readonly pickerConnectorService = inject(PickerConnectorService);
  private readonly session = inject(SessionService);
  private readonly userService = inject(UserService);

  readonly postId = input.required<number>();

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly commentInputTypeEnum = CommentInputType;
  protected readonly currentUser = toSignal(
    this.userService.currentUser$.pipe(map((user) => user && this.companyUserMapper.map(user))),
  );

  protected readonly thread = new CommentThread((page, parentId) => this.getComments(page, parentId));
  /** Whose replies are open. */
  protected readonly selectedCommentForReply = this.thread.openComment;
  private readonly selectedCommentId = computed(() => this.selectedCommentForReply()?.id);
  protected readonly isViewReplies = linkedSignal({
    source: this.selectedCommentId,
    computation: () => false,
  });

  private readonly draft = computed(() => this.drafts.getDraft(this.postId()));
  protected readonly addCommentForm = computed(() => this.draft().form);
  protected readonly addReplyForm = computed(() => this.draft().getReply(this.selectedCommentId() ?? 0));
  private readonly editCommentForm = signal<CommentForm | null>(null);
  /** Where the user writes, and a chosen GIF belongs. */
  private readonly focusedForm = signal(CommentInputType.ADD_COMMENT);
  protected readonly isPosting = computed(() => this.draft().isPosting());
  protected readonly likes = new Sending('like of a comment');
  /** Those that are being deleted or flagged. */
  protected readonly busyCommentIds = signal<ReadonlySet<number>>(new Set());

  protected readonly showGiphyPicker = computed(() => {
    const openReplyForm = this.selectedCommentForReply() && this.addReplyForm();
    return !(this.editCommentForm() ?? openReplyForm ?? this.addCommentForm()).gifUrl();
  });
  private readonly addCommentField = viewChild.required('addCommentField', {
    read: ElementRef<HTMLElement>,
  });

  constructor() {
    inject(UnsentTextsService).watch(() => !!this.editCommentForm()?.comment.dirty);
    effect((onCleanup) => {
      const draft = this.draft();
      draft.thread = this.thread;
      onCleanup(() => {
        if (draft.thread === this.thread) draft.thread = undefined;
      });
    });
    effect(() => {
      const gif = this.pickerConnectorService.selectedGif();
      if (gif) untracked(() => this.handleGifSelection(gif));
    });
    inject(DestroyRef).onDestroy(() => this.pickerConnectorService.clearSelectedGif());
  }

  /** The comments may have been closed since a request began, and opened again. */
  private get shownThread(): CommentThread | undefined {
    return this.draft().thread;
  }

  private getComments(page: number, parentId?: number): Observable<FeedPage<FeedComment>> {
    const showField = () =>
      !parentId && afterNextRender(() => this.scrollToComments(), { injector: this.injector });
    return this.feedService
      .getPostComments(this.postId(), page, parentId)
      .pipe(tap({ next: showField, error: showField }), tap({ error: () => this.showError() }));
  }

  protected toggleAddReply(comment: FeedComment): void {
    this.clearEditComment();
    const openId = this.selectedCommentId();
    // A reply that is on its way may fail: then it is there again.
    if (openId && !this.isPosting()) this.draft().replies.delete(openId);
    this.thread.toggle(comment);
  }

  protected toggleViewReplies(): void {
    this.isViewReplies.update((areShown) => !areShown);
  }

  protected addComment(form: CommentForm, parent?: FeedComment): void {
    const text = form.comment.value;
    const { content, mentionedEmployeeIds, attachments } = form.read();
    this.post(
      this.feedService.createComment(this.postId(), content, parent?.id, mentionedEmployeeIds, attachments),
      'notifications.comment.posted',
      (comment) => {
        form.clear(text);
        this.shownThread?.add({ ...comment, employee: this.currentUser() ?? undefined }, parent);
        if (parent && parent.id === this.selectedCommentId()) this.isViewReplies.set(true);
      },
    );
  }

  protected editComment(form: CommentForm): void {
    const { content, mentionedEmployeeIds, attachments } = form.read();
    const editedComment = form.editedComment!;
    this.post(
      this.feedService.editComment(editedComment.id, content, mentionedEmployeeIds, attachments),
      'notifications.comment.edited',
      ({ comment, createdAt, editedAt, gifUrl, images }) => {
        this.shownThread?.change(editedComment, { comment, createdAt, editedAt, gifUrl, images });
        if (this.editCommentForm() === form) this.clearEditComment();
      },
    );
  }

  protected editFormOf({ id }: FeedComment): CommentForm | null {
    const form = this.editCommentForm();
    return form?.editedComment?.id === id ? form : null;
  }

  protected clearEditComment(): void {
    this.editCommentForm.set(null);
  }

  protected onContextMenuTrigger(click: MouseEvent, comment: FeedComment, isReply: boolean): void {
    const parent = isReply ? this.selectedCommentForReply() : undefined;
    const options = comment.createdByCurrentUser ? OWN_COMMENT_OPTIONS : OTHER_COMMENT_OPTIONS;
    this.contextMenuService.open(options, click).afterClosed$.subscribe(({ option }) => {
      if (option?.key === 'edit') this.editCommentForm.set(new CommentForm(comment));
      if (option?.key === 'delete') this.deleteComment(comment, parent);
      if (option?.key === 'flag') this.flagComment(comment);
    });
  }

  private deleteComment(comment: FeedComment, parent?: FeedComment): void {
    this.send(this.whileBusy(comment, this.feedService.deleteComment(comment.id)), {
      doneText: 'notifications.comment.deleted',
      onDone: () => this.shownThread?.remove(comment, parent),
    });
  }

  private flagComment(comment: FeedComment): void {
    this.send(this.whileBusy(comment, this.feedService.flagComment(comment.id)), {
      doneText: 'notifications.comment.flagged-successfully',
      errorText: 'notifications.comment.flagging-error',
    });
  }

  protected handleToggleLike(comment: FeedComment): void {
    const { id, isLiked } = comment;
    const vote$ = isLiked ? this.feedService.removeCommentVote(id) : this.feedService.createCommentVote(id);
    this.likes.send(vote$, {
      about: id,
      onSuccess: ({ positive_votes_count: likesCount }) =>
        this.shownThread?.change(comment, { likesCount, isLiked: !isLiked && likesCount > 0 }),
    });
  }

  protected onFormFocus(type: CommentInputType): void {
    this.focusedForm.set(type);
  }

  private getFormGroupByFocusedForm(): CommentForm {
    const editForm = this.focusedForm() === CommentInputType.EDIT_COMMENT && this.editCommentForm();
    if (editForm) return editForm;
    return this.focusedForm() === CommentInputType.ADD_REPLY ? this.addReplyForm() : this.addCommentForm();
  }

  private handleGifSelection({ images }: GiphyGif): void {
    const { url } = images.original;
    this.getFormGroupByFocusedForm().gifUrl.set(url);
    void this.pickerConnectorService.preloadGif(url);
  }

  protected navigateToUser(click: MouseEvent, id: number): void {
    click.preventDefault();
    this.userService.navigateToUserProfile(id, click.ctrlKey);
  }

  /** Brings the field for a new comment up from below the edge of the feed. */
  private scrollToComments(): void {
    const { nativeElement: field } = this.addCommentField();
    let area = field.closest('.feed__content') && field.parentElement;
    while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
    if (!area) return;
    const top =
      field.getBoundingClientRect().top + FIELD_HEIGHT_IN_VIEW - area.getBoundingClientRect().bottom;
    if (top > 0) area.scrollBy({ top, behavior: 'smooth' });
  }

  /** One comment at a time, new or edited. */
  private post<Answer>(
    request$: Observable<Answer>,
    doneText: string,
    onDone: (answer: Answer) => void,
  ): void {
    const { isPosting } = this.draft();
    if (isPosting()) return;
    isPosting.set(true);
    const end = () => {
      isPosting.set(false);
      this.pickerConnectorService.clearSelectedGif();
    };
    this.send(request$.pipe(finalize(end)), { doneText, onDone });
  }

  /** Goes on when the comments are closed, and tells the user how it ended. */
  private send<Answer>(request$: Observable<Answer>, end: RequestEnd<Answer>): void {
    request$.pipe(takeUntil(this.session.ended$)).subscribe({
      next: (answer) => {
        end.onDone?.(answer);
        if (end.doneText) this.notificationService.showToast('success', end.doneText);
      },
      error: () => this.showError(end.errorText),
    });
  }

  private whileBusy<Answer>({ id }: FeedComment, request$: Observable<Answer>): Observable<Answer> {
    this.busyCommentIds.update((ids) => new Set(ids).add(id));
    return request$.pipe(
      finalize(() => this.busyCommentIds.update((ids) => new Set([...ids].filter((other) => other !== id)))),
    );
  }

  private showError(text = 'common.error'): void {
    this.notificationService.showToast('error', text);
  }
}
