import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core';
import { ShowMoreComponent, VoteButtonComponent } from '@app/widgets/components';
import { RecognitionReactionsService } from '../recognition-reactions.service';
import { RecognitionDetails, RecognitionType, canAnswer } from '../recognition.models';
import { RecognizerToUserInfoMapper } from '../recognizer.mappers';
import { RecognitionProfileComponent } from './recognition-profile.component';
import { UserResponseComponent } from './user-response.component';

/** A recognition with its answers and likes: a card of the feed, or the content of a drawer. */
@Component({
  selector: 'orvel-recognition-post',
  imports: [RecognitionProfileComponent, ShowMoreComponent, UserResponseComponent, VoteButtonComponent],
  templateUrl: './recognition-post.component.html',
  styleUrl: './recognition-post.component.scss',
  host: { '[class.in-drawer]': 'isInDrawer()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionPostComponent {
  private readonly recognizerMapper = inject(RecognizerToUserInfoMapper);
  protected readonly reactionsService = inject(RecognitionReactionsService);

  readonly recognition = input.required<RecognitionDetails>();
  readonly isInDrawer = input(false);
  readonly readOnly = input(false);

  protected readonly currentUser = toSignal(inject(UserService).currentUser$);
  protected readonly isOfGroup = computed(() => this.recognition().recognitionType === RecognitionType.GROUP);
  protected readonly canReply = computed(
    () => !this.readOnly() && canAnswer(this.recognition(), this.currentUser()?.id),
  );
  protected readonly recipient = computed(() => {
    const { recognizedUser } = this.recognition();
    return recognizedUser && this.recognizerMapper.map(recognizedUser);
  });

  protected readonly boxColor = computed(() => (this.isInDrawer() ? 'base-100' : 'base-50'));

  private readonly showsAllResponses = linkedSignal({
    source: () => this.recognition().id,
    computation: () => this.isInDrawer(),
  });
  protected readonly responses = computed(() =>
    this.recognition().responses.flatMap(({ recognizedUser, ...answer }) =>
      recognizedUser ? { ...answer, user: this.recognizerMapper.map(recognizedUser) } : [],
    ),
  );
  protected readonly shownResponses = computed(() =>
    this.showsAllResponses() ? this.responses() : this.responses().slice(0, 1),
  );
  protected readonly countsResponses = computed(() => !this.isInDrawer() && !!this.responses().length);

  protected showMoreResponses(): void {
    this.showsAllResponses.set(true);
  }
}
