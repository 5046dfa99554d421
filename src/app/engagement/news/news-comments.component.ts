import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import {
  AvatarInfoComponent,
  OrvelActionButtonComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { OrvelDateTimeDiffPipe, PagedList } from '@app/widgets';
import { LoadingComponent, MarkupComponent } from '@app/widgets/components';
import { NewsComment } from './news.models';

export type NewsCommentForm = FormGroup<{ comment: FormControl<string> }>;

/** The comments on a news item, and a field for one's own. The host keeps the form, so that no text goes with the box. */
@Component({
  selector: 'orvel-news-comments',
  imports: [
    AvatarInfoComponent,
    I18nPipe,
    LoadingComponent,
    MarkupComponent,
    OrvelActionButtonComponent,
    OrvelDateTimeDiffPipe,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './news-comments.component.html',
  styleUrl: './news-comments.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewsCommentsComponent {
  readonly form = input.required<NewsCommentForm>();
  readonly comments = input.required<PagedList<NewsComment>>();
  /** Comments are being loaded or sent: no other can be sent meanwhile. */
  readonly isLoading = input(false);
  readonly addComment = output<string>();

  protected readonly isSending = computed(() => this.isLoading() && !this.comments().isLoading());

  protected onAddComment(): void {
    const { comment } = this.form().controls;
    const text = comment.value.trim();
    if (this.isLoading() || !text || comment.invalid) return;
    this.addComment.emit(text);
  }
}
