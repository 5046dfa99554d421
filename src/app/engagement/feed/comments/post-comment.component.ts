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
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { CompanyUserMapper } from '@app/company';
import {
  I18nPipe,
  NotificationService,
  PlatformService,
  Search,
  Sending,
  UserService,
  searchList,
} from '@app/core';
import { OrvelModalService, PageTitleService } from '@app/ui';
import { AvatarComponent, OrvelActionButtonComponent } from '@app/ui/components';
import {
  ContextMenuOption,
  ContextMenuService,
  GiphyGif,
  PickerConnectorService,
  PluralizePipe,
} from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { Observable, map, of, tap } from 'rxjs';
import { isSameText } from '../../same-text';
import { FeedComment, FeedPage } from '../feed.models';
import { FeedService } from '../feed.service';
import { CommentDraftsService, identifyPlace } from './comment-drafts.service';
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
  private readonly destroyRef = inject(DestroyRef);
  private readonly drafts = inject(CommentDraftsService);
  private readonly feedService = inject(FeedService);
  private readonly injector = inject(Injector);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly pageTitle = inject(PageTitleService);
  private readonly pickerConnectorService = inject(PickerConnectorService);
  private readonly sanitizer = inject(DomSanitizer);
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

  protected readonly addCommentForm = computed(() => this.drafts.comments.get(identifyPlace(this.postId())));
  protected readonly addReplyForm = computed(() =>
    this.drafts.comments.get(identifyPlace(this.postId(), this.selectedCommentId())),
  );
  private readonly edit = computed(() => this.drafts.edits.get(this.postId()));
  private readonly editCommentForm = computed(() => this.edit()());
  /** Where the user writes, and a chosen GIF belongs. */
  private readonly focusedForm = signal(CommentInputType.ADD_COMMENT);
  private readonly newComments = new Sending('comment');
  protected readonly likes = new Sending('like of a comment');
  /** Comments that are being edited, deleted or flagged. */
  protected readonly changes = new Sending('change of a comment');

  protected readonly showGiphyPicker = computed(() => {
    const openReplyForm = this.selectedCommentForReply() && this.addReplyForm();
    return !(this.editCommentForm() ?? openReplyForm ?? this.addCommentForm()).gifUrl();
  });
  private readonly addCommentField = viewChild.required('addCommentField', {
    read: ElementRef<HTMLElement>,
  });
  private readonly replyForm = viewChild<ElementRef<HTMLElement>>('replyForm');

  constructor() {
    this.drafts.threads.follow(this.postId, this.thread);
    effect(() => {
      const gif = this.pickerConnectorService.selectedGif();
      if (gif) untracked(() => this.handleGifSelection(gif));
    });
    this.destroyRef.onDestroy(() => this.pickerConnectorService.clearSelectedGif());
  }

  /** The comments may have been closed since a request began, and opened again. */
  private get shownThread(): CommentThread | undefined {
    return this.drafts.threads.get(this.postId());
  }

  private getComments(page: number, parentId?: number): Observable<FeedPage<FeedComment>> {
    const showField = () =>
      !parentId && afterNextRender(() => this.scrollToComments(), { injector: this.injector });
    return this.feedService
      .getPostComments(this.postId(), page, parentId)
      .pipe(
        tap({ next: showField, error: showField }),
        tap({ error: () => this.notificationService.showToast('error', 'common.error') }),
      );
  }

  protected toggleAddReply(comment: FeedComment): void {
    this.endEdit(() => {
      this.thread.toggle(comment);
      afterNextRender(() => this.showReplyForm(), { injector: this.injector });
    });
  }

  protected toggleViewReplies(): void {
    this.isViewReplies.update((areShown) => !areShown);
  }

  protected isPosting(parent?: FeedComment): boolean {
    return this.newComments.isSending(identifyPlace(this.postId(), parent?.id));
  }

  protected addComment(form: CommentForm, parent?: FeedComment): void {
    const postId = this.postId();
    const { content, mentionedEmployeeIds, attachments } = form.read();
    const list = parent ? this.thread.replies : this.thread.comments;
    const text = form.comment.value;
    const putBack = form.take();
    this.pickerConnectorService.clearSelectedGif();
    this.newComments.send(
      this.feedService.createComment(postId, content, parent?.id, mentionedEmployeeIds, attachments),
      {
        about: identifyPlace(postId, parent?.id),
        text,
        success: 'notifications.comment.posted',
        search: searchList(
          this.feedService.getNewestComments(postId, parent?.id),
          (comment) => comment.createdByCurrentUser && isSameText(content, comment.comment, this.sanitizer),
          parent && list.hasMore() ? undefined : list.value(), // the newest replies are on the last page
        ),
        onSuccess: (comment) => {
          this.shownThread?.add(comment, parent);
          if (parent && parent.id === this.selectedCommentId()) this.isViewReplies.set(true);
        },
        onFailure: putBack,
      },
    );
  }

  protected editComment(form: CommentForm, isReply: boolean): void {
    const { content, mentionedEmployeeIds, attachments } = form.read();
    const editedComment = form.editedComment!;
    const edit = this.edit();
    const isSame = ({ comment, editedAt }: FeedComment) =>
      Number(editedAt) !== Number(editedComment.editedAt) && isSameText(content, comment, this.sanitizer);
    this.changes.send(
      this.feedService.editComment(editedComment.id, content, mentionedEmployeeIds, attachments),
      {
        about: editedComment.id,
        success: 'notifications.comment.edited',
        search: this.searchComment(editedComment, isReply, isSame), // sent again, a new picture would be there twice
        onSuccess: ({ comment, createdAt, editedAt, gifUrl, images }) => {
          this.shownThread?.change(editedComment, { comment, createdAt, editedAt, gifUrl, images });
          if (edit() === form) edit.set(null);
        },
        onFailure: () => edit.update((other) => other ?? form),
      },
    );
  }

  protected editFormOf({ id }: FeedComment): CommentForm | null {
    const form = this.editCommentForm();
    return form?.editedComment?.id === id ? form : null;
  }

  /** Asks before the user's changes are lost. Those on their way come back if they can't be stored. */
  protected endEdit(goOn?: () => void): void {
    const edit = this.edit();
    const form = edit();
    const isOnItsWay = this.changes.isSending(form?.editedComment?.id);
    const consent$ =
      form?.readUnsent() && !isOnItsWay ? this.modalService.confirm('lose-progress') : of(true);
    consent$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => {
      edit.set(null);
      goOn?.();
    });
  }

  protected onContextMenuTrigger(click: MouseEvent, comment: FeedComment, isReply: boolean): void {
    const parent = isReply ? this.selectedCommentForReply() : undefined;
    const options = comment.createdByCurrentUser ? OWN_COMMENT_OPTIONS : OTHER_COMMENT_OPTIONS;
    this.contextMenuService.open(options, click).afterClosed$.subscribe(({ option }) => {
      if (option?.key === 'edit') this.endEdit(() => this.edit().set(new CommentForm(comment)));
      if (option?.key === 'delete') this.deleteComment(comment, click, parent);
      if (option?.key === 'flag') this.flagComment(comment);
    });
  }

  private deleteComment(
    comment: FeedComment,
    { detail: clickCount, target }: MouseEvent,
    parent?: FeedComment,
  ): void {
    const place = identifyPlace(this.postId(), comment.id);
    this.changes.send(this.feedService.deleteComment(comment.id), {
      about: comment.id,
      success: 'notifications.comment.deleted',
      onSuccess: () => {
        this.drafts.comments.forget((other) => other === place);
        const row = (target as Element).closest('li')!;
        const next = row.nextElementSibling?.querySelector<HTMLElement>('[actions] button');
        const form = parent ? this.replyForm() : this.addCommentField();
        // After a tap a phone would show its keyboard.
        const field = clickCount ? null : form?.nativeElement.querySelector('input');
        this.shownThread?.remove(comment, parent);
        void this.pageTitle.takeFocus(() => next ?? field);
      },
    });
  }

  private flagComment({ id }: FeedComment): void {
    this.changes.send(this.feedService.flagComment(id), {
      about: id,
      success: 'notifications.comment.flagged-successfully',
      failure: 'notifications.comment.flagging-error',
    });
  }

  protected handleToggleLike(comment: FeedComment, isReply: boolean): void {
    const { id, isLiked } = comment;
    const vote$ = isLiked ? this.feedService.removeCommentVote(id) : this.feedService.createCommentVote(id);
    const likes$ = vote$.pipe(
      map(({ positive_votes_count: likesCount }) => ({ likesCount, isLiked: !isLiked && likesCount > 0 })),
    );
    this.likes.send(likes$, {
      about: id,
      search: this.searchComment(comment, isReply, (saved) => saved.isLiked !== isLiked), // it takes no vote twice
      onSuccess: (likes) => this.shownThread?.change(comment, likes),
    });
  }

  /** Looks whether the service has changed a comment although no answer came. */
  private searchComment(
    { id }: FeedComment,
    isReply: boolean,
    hasChanged: (saved: FeedComment) => boolean,
  ): Search<FeedComment> {
    const saved$ = this.feedService.findComment(
      this.postId(),
      id,
      isReply ? this.selectedCommentId() : undefined,
    );
    return { find: () => saved$.pipe(map((saved) => (saved && hasChanged(saved) ? saved : undefined))) };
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

  /** On phones it would open behind the menu. */
  private showReplyForm(): void {
    this.replyForm()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  }
}
