import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  OnInit,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DomSanitizer } from '@angular/platform-browser';
import {
  AppEventType,
  EventNotifierService,
  FileLink,
  I18nPipe,
  NotificationService,
  Sending,
  SessionService,
  UnsentTextsService,
  findReplaced,
  identifyFile,
  keepLatest,
  searchList,
} from '@app/core';
import { OrvelModalService, TabItem } from '@app/ui';
import {
  DrawerFormComponent,
  FileItemComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
  TabsComponent,
} from '@app/ui/components';
import { CompanyUser, Loaded, newHtmlTagsValidator } from '@app/widgets';
import { DragDropComponent, OrvelTextareaComponent } from '@app/widgets/components';
import { NEVER, Observable, catchError, filter, first, map, of, switchMap, tap } from 'rxjs';
import { isSameText } from '../../same-text';
import { EditablePost, PostDetails, PostFile, PostListItem } from '../feed.models';
import { FeedService } from '../feed.service';
import { PostTabType } from '../feed.tables';
import { MentionMemory, withoutMarkup } from '../mentions/mention-memory';
import { MentionSuggestions } from '../mentions/mention-suggestions';
import { PostSubmission } from '../submissions';
import { isStored } from './is-stored';
import { PostCoverComponent } from './post-cover.component';
import { UnsentPost, UnsentPostsService } from './unsent-posts.service';

const newPostAllowedFileTypes = 'pdf, doc, docx, xls, xlsx, ppt, pptx, csv';

/** What a new post says, or an edited one. */
@Component({
  selector: 'orvel-post-form',
  imports: [
    DragDropComponent,
    DrawerFormComponent,
    FileItemComponent,
    I18nPipe,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    OrvelTextareaComponent,
    PostCoverComponent,
    ReactiveFormsModule,
    TabsComponent,
  ],
  templateUrl: './post-form.component.html',
  styleUrl: './post-form.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostFormComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly feedService = inject(FeedService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly unsentPosts = inject(UnsentPostsService);

  /** None for a new post. */
  readonly postId = input<number | null>();
  readonly onClose = output();

  private readonly cover = viewChild.required(PostCoverComponent);

  private readonly originalFormValues = signal({ title: '', content: '' });
  protected readonly newPostForm = inject(NonNullableFormBuilder).group({
    title: ['', [Validators.required, Validators.maxLength(50)]],
    content: [
      '',
      [
        Validators.required,
        Validators.maxLength(2000),
        newHtmlTagsValidator(() => this.originalFormValues().content),
      ],
    ],
    files: [[] as File[]],
  });
  private readonly formValue = toSignal(
    this.newPostForm.valueChanges.pipe(map(() => this.newPostForm.getRawValue())),
    { initialValue: this.newPostForm.getRawValue() },
  );

  protected readonly tabs: TabItem[] = [
    { key: PostTabType.CONTENT, label: 'feed.posts.new.content-tab', active: true },
    { key: PostTabType.FILES, label: 'feed.posts.new.files-tab', active: false },
  ];
  protected readonly activeTab = signal<string>(PostTabType.CONTENT);
  protected readonly acceptedExtensions = newPostAllowedFileTypes;

  protected readonly isLoadingPost = signal(false);
  protected saving = new Sending();
  /** What a former drawer could not send. */
  protected readonly unsentPost = signal<UnsentPost | undefined>(undefined);
  protected readonly editablePostDetails = signal<EditablePost | undefined>(undefined);
  /** Stored ones and new ones. */
  protected readonly uploadedFiles = signal<readonly (File | PostFile)[]>([]);
  private readonly newFiles = computed(() => this.uploadedFiles().filter((file) => file instanceof File));
  private readonly fileIdsToDelete = computed(() =>
    (this.editablePostDetails()?.files ?? [])
      .filter((file) => !this.uploadedFiles().includes(file))
      .map(({ id }) => id),
  );

  /** The drawer stays with the room that it was opened in. */
  private readonly roomId = toSignal(this.feedService.getSelectedRoomId().pipe(first()), {
    requireSync: true,
  });
  /** None of them is the new one, which often has the title of another. */
  private readonly formerPosts = new Loaded(() => (this.postId() ? NEVER : this.getPosts()));
  private mentionMemory = new MentionMemory();
  protected readonly mentions = new MentionSuggestions((term) => this.searchColleagues(term));

  private readonly successText = computed(() =>
    this.cover().hasNewVideo() ? 'feed.posts.notification.post-video' : undefined,
  );
  private readonly hasFormChanged = computed(() => {
    const { title, content } = this.formValue();
    const original = this.originalFormValues();
    const hasOtherText = title !== original.title || content !== original.content;
    const hasOtherFiles = !!this.newFiles().length || !!this.fileIdsToDelete().length;
    return hasOtherText || hasOtherFiles || this.cover().hasChanged();
  });
  protected readonly canSubmitPost = computed(() => {
    const isComplete = !!this.formValue() && this.newPostForm.valid && !this.cover().isAddingImage();
    return isComplete && (this.postId() ? this.hasFormChanged() : !!this.roomId());
  });

  constructor() {
    inject(SessionService)
      .ended$.pipe(takeUntilDestroyed())
      .subscribe(() => this.onClose.emit());
    // What is on its way arrives, also without the drawer.
    inject(UnsentTextsService).watch(() => this.hasFormChanged() && !this.saving.isSending());
    this.newPostForm.controls.files.valueChanges
      .pipe(
        filter((files) => !!files.length),
        takeUntilDestroyed(),
      )
      .subscribe((files) => this.addFiles(files));
  }

  ngOnInit(): void {
    const postId = this.postId();
    const unsentPost = this.unsentPosts.take(this.getPlace());
    if (unsentPost) this.restore(unsentPost);
    else if (postId) this.loadPost(postId);
  }

  protected mentionEmployee(employee: CompanyUser): void {
    this.mentionMemory.choose(employee, this.mentions.mentionSearchTerm);
  }

  protected showFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected deleteFile(file: File | FileLink): void {
    this.uploadedFiles.update((files) => files.filter((other) => other !== file));
  }

  protected submitPost(): void {
    if (!this.canSubmitPost()) return;
    const { title, content: text } = this.newPostForm.getRawValue();
    const { content, mentionedEmployeeIds } = this.mentionMemory.buildContent(text);
    const post: PostSubmission = {
      title,
      content,
      mentioned_employee_ids: mentionedEmployeeIds.filter((id) => this.mentionMemory.chosen.has(id)),
      cover: this.cover().newMedia(),
      files: this.newFiles(),
    };
    const editedPost = this.editablePostDetails();
    if (editedPost) this.updatePost(editedPost, post);
    else this.createPost(post);
  }

  private updatePost(editedPost: EditablePost, post: PostSubmission): void {
    const { id } = editedPost;
    const typed = { title: post.title, content: post.content };
    const removals = {
      removeFileIds: this.fileIdsToDelete(),
      removeImageIds: this.cover().imageIdsToDelete(),
      removeVideoId: this.cover().videoIdToDelete(),
    };
    const toChanges = (stored: EditablePost) => ({
      ...post,
      ...keepLatest(typed, editedPost, stored),
      ...removals,
    });
    const stored$ = this.feedService.getEditablePostDetails(id);
    let former = editedPost;
    const update$ = stored$.pipe(
      catchError(() => of(editedPost)), // the changes may still arrive
      tap((stored) => (former = stored)),
      switchMap((stored) => this.feedService.updatePost(id, toChanges(stored))),
    );
    const find = () =>
      stored$.pipe(
        switchMap((saved) =>
          isStored(toChanges(saved), former, saved, this.sanitizer)
            ? this.feedService.getPostDetails(id)
            : of(undefined),
        ),
      );
    this.saving.send(update$, {
      text: this.getText(),
      success: this.successText(),
      search: { find }, // sent again, new files would be there twice
      onFailure: this.prepareKeeping(),
      onSuccess: (updatedPost) => {
        this.finish(updatedPost);
        const text = withoutMarkup(findReplaced(typed, editedPost, former));
        if (text) void this.modalService.handBack({ title: 'common.replaced-text', text });
      },
    });
  }

  private createPost(post: PostSubmission): void {
    const isSame = ({ canManage, title }: PostListItem) =>
      canManage && isSameText(post.title, title, this.sanitizer);
    this.saving.send<unknown>(this.feedService.createPost(this.roomId()!, post), {
      text: this.getText(),
      success: this.successText(),
      search: searchList(this.getPosts(), isSame, this.formerPosts.value()),
      onFailure: this.prepareKeeping(),
      onSuccess: () => this.finish(),
    });
  }

  private finish(updatedPost?: PostDetails): void {
    this.eventNotifier.emitEvent({ type: AppEventType.PostUpdated, data: updatedPost });
    if (!this.destroyRef.destroyed) this.onClose.emit();
  }

  /** Nobody sees the form any more when its drawer has been closed meanwhile. */
  private prepareKeeping(): () => void {
    const unsentPost: UnsentPost = {
      ...this.newPostForm.getRawValue(),
      mentions: this.mentionMemory,
      files: this.uploadedFiles(),
      cover: this.cover().current(),
      editedPost: this.editablePostDetails(),
      saving: this.saving,
    };
    const place = this.getPlace();
    return () => {
      if (this.destroyRef.destroyed) this.unsentPosts.keep(place, unsentPost);
    };
  }

  private getText(): string {
    const { title, content } = this.newPostForm.getRawValue();
    return `${title}\n\n${content}`;
  }

  private getPlace(): string {
    return this.postId() ? `post ${this.postId()}` : `room ${this.roomId()}`;
  }

  private restore(unsentPost: UnsentPost): void {
    const { title, content, editedPost, files, mentions, saving } = unsentPost;
    this.mentionMemory = mentions;
    this.saving = saving;
    if (editedPost) this.showPost(editedPost);
    this.unsentPost.set(unsentPost);
    this.uploadedFiles.set(files);
    this.newPostForm.patchValue({ title, content });
  }

  private showPost(post: EditablePost): void {
    const texts = { title: post.title, content: this.mentionMemory.readStoredText(post.content) };
    this.editablePostDetails.set(post);
    this.uploadedFiles.set(post.files);
    this.originalFormValues.set(texts);
    this.newPostForm.patchValue(texts);
    this.newPostForm.markAllAsTouched(); // a text from elsewhere may be too long to be saved here
  }

  /** The newest ones of the room. */
  private getPosts(): Observable<readonly PostListItem[]> {
    const roomId = this.roomId();
    return roomId ? this.feedService.getRoomPosts(roomId, 1).pipe(map(({ items }) => items)) : NEVER;
  }

  private loadPost(id: number): void {
    this.isLoadingPost.set(true);
    this.feedService
      .getEditablePostDetails(id)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (post) => {
          this.showPost(post);
          this.isLoadingPost.set(false);
        },
        error: () => {
          this.notificationService.showToast('error', 'common.error');
          this.onClose.emit();
        },
      });
  }

  private addFiles(picked: File[]): void {
    const { files: picker } = this.newPostForm.controls;
    const { errors } = picker;
    picker.setValue([]); // ready for the next ones
    // A photo comes from the camera whether it is allowed or not.
    if (errors) return this.showFileError(Object.values(errors)[0]);
    const known = new Set(this.newFiles().map(identifyFile));
    const added = picked.filter((file) => !known.has(identifyFile(file)));
    this.uploadedFiles.update((files) => [...files, ...added]);
  }

  private searchColleagues(term: string): Observable<CompanyUser[]> {
    const roomId = this.roomId();
    if (roomId) return this.feedService.getEngTaggableEmployees(term, roomId, 'room');
    const postId = this.postId();
    return postId ? this.feedService.getEngTaggableEmployees(term, postId, 'post') : of([]);
  }
}
