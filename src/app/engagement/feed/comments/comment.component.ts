import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  output,
} from '@angular/core';
import { I18nPipe, InitialsMapper, UserService } from '@app/core';
import { AvatarInfoComponent } from '@app/ui/components';
import { CompanyUser, CountedPipe, OrvelDateTimeDiffPipe } from '@app/widgets';
import { MarkupComponent, VoteButtonComponent } from '@app/widgets/components';
import { FeedComment } from '../feed.models';
import { ImagePreviewDirective } from '../image-preview/image-preview.directive';
import { CutTextPipe } from '../mentions/cut-text.pipe';
import { InnerHtmlSpacePipe } from '../mentions/inner-html-space.pipe';
import { MENTION_PREFIX_REGEX } from '../mentions/mention-patterns';
import { NavigateToProfileDirective } from './navigate-to-profile.directive';

/** A comment or a reply. Its button stands beside the author; the form in which it is edited takes its text's place. */
@Component({
  selector: 'orvel-comment',
  imports: [
    AvatarInfoComponent,
    CountedPipe,
    CutTextPipe,
    I18nPipe,
    ImagePreviewDirective,
    InnerHtmlSpacePipe,
    MarkupComponent,
    NavigateToProfileDirective,
    OrvelDateTimeDiffPipe,
    VoteButtonComponent,
  ],
  templateUrl: './comment.component.html',
  styleUrl: './comment.component.scss',
  host: { '[class.reply]': 'isReply()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CommentComponent {
  private readonly userService = inject(UserService);
  protected readonly initialsMapper = inject(InitialsMapper);

  readonly comment = input.required<FeedComment>();
  /** None when that person has left. */
  readonly author = input<CompanyUser | null>();
  readonly isReply = input(false);
  readonly isBeingEdited = input(false);
  readonly isReplyOpen = input(false);
  readonly isLiking = input(false);
  readonly toggleLike = output();
  readonly toggleReply = output();

  protected readonly mentionPrefix = MENTION_PREFIX_REGEX;

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    let wasBeingEdited = false;
    // The field had the focus, and is gone.
    afterRenderEffect(() => {
      const isBeingEdited = this.isBeingEdited();
      if (wasBeingEdited && !isBeingEdited && document.activeElement === document.body)
        host.querySelector<HTMLElement>('orvel-action-button button')?.focus();
      wasBeingEdited = isBeingEdited;
    });
  }

  protected navigateToUser(click: MouseEvent): void {
    click.preventDefault();
    this.userService.navigateToUserProfile(this.author()?.id, click.ctrlKey);
  }
}
