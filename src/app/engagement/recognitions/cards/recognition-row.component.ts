import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, UserService } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { RecognitionDetails, RecognitionListType, canAnswer, isGroup } from '../recognition.models';
import { RecognizerToUserInfoMapper } from '../recognizer.mappers';
import { RecognitionProfileComponent } from './recognition-profile.component';
import { UserResponseComponent } from './user-response.component';

/** A recognition in the list of a profile, and whether it has been answered. */
@Component({
  selector: 'orvel-recognition-row',
  imports: [I18nPipe, OrvelIconComponent, RecognitionProfileComponent, UserResponseComponent],
  template: `
    <orvel-recognition-profile [recognition]="recognition()" [recognizer]="person()" [isClickable]="false">
      @if (isAnswered()) {
        <p class="state">
          <orvel-icon icon="check" />
          {{ (type() === 'Given' ? 'recognition.reply-received' : 'recognition.replied') | i18n }}
        </p>
      } @else if (canReply()) {
        <p class="state state--open">
          <orvel-icon icon="arrow-up-left-1" />
          {{ 'common.reply' | i18n }}
        </p>
      }
    </orvel-recognition-profile>
    @if (group(); as group) {
      <orvel-user-response backgroundColor="white" [userInfo]="group" [showTo]="true" [disabled]="true" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }

    orvel-user-response {
      --group-icon-background: var(--orvel-color-base-50);

      margin-left: 64px; // below the words
      padding: 8px 0 0;

      @media (width < 16em) {
        margin-left: 0;
      }
    }

    .state {
      --orvel-icon-font-size: 1.6rem;

      display: flex;
      gap: var(--orvel-space-4);
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-label);
      line-height: 1.6rem;
    }

    .state--open {
      color: var(--orvel-color-brand-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionRowComponent {
  private readonly recognizerMapper = inject(RecognizerToUserInfoMapper);
  private readonly currentUser = toSignal(inject(UserService).currentUser$);

  readonly recognition = input.required<RecognitionDetails>();
  readonly type = input.required<RecognitionListType>();
  /** Whose list this is. */
  readonly userId = input<number | string>();

  /** Of the two people, the one whose profile this isn't. */
  protected readonly person = computed(() => {
    const { creatorUser, recognizedUser } = this.recognition();
    return this.type() === 'Received' || isGroup(recognizedUser) ? creatorUser : recognizedUser;
  });
  protected readonly group = computed(() => {
    const { recognizedUser } = this.recognition();
    return isGroup(recognizedUser) ? this.recognizerMapper.map(recognizedUser) : undefined;
  });
  protected readonly canReply = computed(
    () => this.type() === 'Received' && canAnswer(this.recognition(), this.currentUser()?.id),
  );
  protected readonly isAnswered = computed(() => {
    const { canReply, response } = this.recognition();
    // The service takes answers from each member of a group once.
    const isOwnList = this.type() === 'Received' && this.userId() === this.currentUser()?.id;
    return !!response || (isOwnList && !!this.group() && !canReply);
  });
}
