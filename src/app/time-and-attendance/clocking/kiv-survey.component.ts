import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { SurveyAnswer, SurveyBlock, SurveyBlockValidity } from '@app/surveys';
import { SurveyBlockComponent } from '@app/surveys/components';
import { DrawerFormComponent } from '../drawer-form.component';

/** What a unit asks whoever comes or goes. */
@Component({
  selector: 'orvel-kiv-survey',
  imports: [DrawerFormComponent, SurveyBlockComponent],
  template: `
    <orvel-drawer-form
      submitText="common.send"
      [isInvalid]="!surveyValid()"
      [isSaving]="isSending()"
      (onSubmit)="save()"
      (onCancel)="onClose.emit()"
    >
      <orvel-survey-block [surveyBlock]="survey()" [noAnswerFace]="true" (onValid)="handleValid($event)" />
    </orvel-drawer-form>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KivSurveyComponent {
  readonly survey = input.required<SurveyBlock>();
  readonly isSending = input(false);
  readonly onClose = output();
  readonly onSave = output<SurveyAnswer[]>();

  protected readonly surveyValid = signal(false);
  private answers: SurveyAnswer[] = [];

  protected handleValid({ valid, blockAnswers }: SurveyBlockValidity): void {
    this.surveyValid.set(valid);
    this.answers = blockAnswers?.push_answers ?? [];
  }

  protected save(): void {
    if (this.surveyValid()) this.onSave.emit(this.answers);
  }
}
