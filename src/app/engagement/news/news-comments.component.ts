import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import {
  AvatarInfoComponent,
  OrvelActionButtonComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { OrvelDateTimeDiffPipe, PagedList } from '@app/widgets';
import { LoadingComponent, MarkupComponent } from '@app/widgets/components';
import { CommentDraft } from '../comment-draft';
import { returnToField } from '../return-to-field';
import { NewsComment } from './news.models';

/** The comments on a news item, and a field for one's own, which the host sends. */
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
  readonly draft = input.required<CommentDraft>();
  readonly comments = input.required<PagedList<NewsComment>>();
  readonly isSending = input(false);
  readonly addComment = output();

  protected readonly returnToField = returnToField;
}
