import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { OrvelActionButtonComponent, OrvelInputComponent } from '@app/ui/components';
import { CompanyUser, PickerConnectorService } from '@app/widgets';
import { PickerButtonComponent } from '@app/widgets/components';
import { AttachmentStripComponent } from '../attachments/attachment-strip.component';
import { returnToField } from '../../return-to-field';
import { FeedService } from '../feed.service';
import { MentionSuggestions } from '../mentions/mention-suggestions';
import { COMMENT_MEDIA_TYPES, FeedPostService } from '../post/feed-post.service';
import { CommentForm, CommentInputType } from './comment-form';

/** The field in which a comment is written, with what is attached to it. The host keeps the form and sends it. */
@Component({
  selector: 'orvel-comment-form',
  imports: [
    AttachmentStripComponent,
    I18nPipe,
    OrvelActionButtonComponent,
    OrvelInputComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './comment-form.component.html',
  styleUrl: './comment-form.component.scss',
  host: { '(focusin)': 'formFocus.emit()', '(click)': 'formFocus.emit()' }, // not every browser focuses a button
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CommentFormComponent {
  private readonly feedPostService = inject(FeedPostService);
  private readonly feedService = inject(FeedService);
  private readonly pickerConnectorService = inject(PickerConnectorService);

  readonly type = input.required<CommentInputType>();
  readonly form = input.required<CommentForm>();
  readonly postId = input.required<number>();
  readonly isSending = input(false);
  readonly showGiphyPicker = input(false);
  readonly send = output();
  /** The user is about to write here, or to choose an emoji or a GIF. */
  readonly formFocus = output();

  protected readonly types = CommentInputType;
  protected readonly returnToField = returnToField;
  protected readonly isEdit = computed(() => this.type() === CommentInputType.EDIT_COMMENT);
  /** An edited text stays where it is until it is stored. A new one makes room for the next. */
  protected readonly isLocked = computed(() => this.isEdit() && this.isSending());
  protected readonly commentMediaTypes = COMMENT_MEDIA_TYPES;
  protected readonly emojiPicker = PickerButtonComponent;
  protected readonly suggestions = new MentionSuggestions((term) =>
    this.feedService.getEngTaggableEmployees(term, this.postId(), 'post'),
  );

  protected isButtonDisabled(): boolean {
    return this.isSending() || this.form().comment.invalid || this.form().isEmpty();
  }

  protected mentionSelectedHandler(employee: CompanyUser): void {
    this.form().mentions.choose(employee, this.suggestions.mentionSearchTerm);
  }

  protected addImageAttachment(fileInput: HTMLInputElement): void {
    this.feedPostService.takePicture(fileInput);
  }

  protected onFileSelected(fileInput: HTMLInputElement): void {
    const images = this.feedPostService.handleFileUpload(fileInput.files);
    if (images.length) this.form().images.set(images);
    fileInput.value = ''; // or the same file could not be chosen again
  }

  protected removeAttachment(position: number): void {
    this.form().removeAttachment(position);
    this.pickerConnectorService.clearSelectedGif();
  }
}
