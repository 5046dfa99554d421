import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { I18nPipe, UserService } from '@app/core';
import { AvatarComponent, OrvelIconComponent } from '@app/ui/components';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { RecognitionDetails, RecognizerInfo } from '../recognition.models';

/** Who recognises a colleague, for what, and in which words. The host may add a short note beside the reason. */
@Component({
  selector: 'orvel-recognition-profile',
  imports: [AvatarComponent, I18nPipe, OrvelDateTimeDiffPipe, OrvelIconComponent],
  templateUrl: './recognition-profile.component.html',
  styleUrl: './recognition-profile.component.scss',
  host: { '[class.long]': 'longComment()', '[class.from]': 'showFrom()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionProfileComponent {
  private readonly userService = inject(UserService);

  readonly recognition = input.required<RecognitionDetails>();
  readonly recognizer = input<RecognizerInfo>();
  /** As wide as the card, and not only as the column beside the face. */
  readonly longComment = input(false);
  readonly showFrom = input(false);
  /** In a row that opens as a whole, the face leads nowhere else. */
  readonly isClickable = input(true);

  protected navigateToUser(click: MouseEvent): void {
    this.userService.navigateToUserProfile(this.recognizer()?.id, click.ctrlKey);
  }
}
