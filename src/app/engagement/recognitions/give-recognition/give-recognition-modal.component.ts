import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, UserService } from '@app/core';
import { CompanyService, SurveyType } from '@app/surveys';
import { ModalRef } from '@app/ui';
import { ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { CounterIconComponent } from '@app/widgets/components';
import { RecognitionSurveyReply } from '../recognition.service';

export interface GiveRecognitionResult {
  /** Offered when the service asks for it. */
  survey?: RecognitionSurveyReply & { recognitionId: number };
}

/** Thanks for a recognition, and says where it appears and how many are left. */
@Component({
  selector: 'orvel-give-recognition-modal',
  imports: [CounterIconComponent, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent, PluralizePipe],
  template: `
    <orvel-modal-pop-up-container
      [type]="result.survey ? 'postRecognitionSurvey' : 'info'"
      (runSurvey)="startPostRecognitionSurvey()"
    >
      <orvel-icon class="drawing" type="filled" [icon]="result.survey ? 'chat' : 'award'" />
      @if (result.survey) {
        <h2>{{ 'recognition.survey.thanks' | i18n }}</h2>
        <p>{{ 'recognition.survey.modal.recognised' | i18n }}</p>
      } @else {
        <h2>{{ 'recognition.thanks' | i18n }}</h2>
      }
      <p>{{ 'recognition.public' | i18n }}</p>
      <ul>
        <li>{{ 'recognition.public-first' | i18n }}</li>
        <li>{{ 'recognition.public-second' | i18n }}</li>
        <li>{{ 'recognition.public-third' | i18n }}</li>
      </ul>
      @if (user(); as user) {
        <p>{{ 'recognition.left' | i18n }}</p>
        @let count = user.remainingRecognitionsCount ?? 0;
        <orvel-counter-icon
          icon="award"
          [count]="count"
          [label]="count | pluralize: 'common.recognition' : 'recognition.title'"
        />
      }
    </orvel-modal-pop-up-container>
  `,
  styleUrls: ['../../../../styles/dialog-icon.scss', './give-recognition-modal.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GiveRecognitionModalComponent {
  private readonly companyService = inject(CompanyService);
  private readonly ref = inject<ModalRef<GiveRecognitionResult>>(ModalRef);

  protected readonly result = this.ref.data;
  protected readonly user = toSignal(inject(UserService).currentUser$);

  protected startPostRecognitionSurvey(): void {
    const { id, first_block_id: blockId, name, recognitionId } = this.result.survey!;
    this.companyService.openSurveyDrawer(id, SurveyType.Recognition, blockId, name, recognitionId);
    this.ref.closeRef();
  }
}
