import { ChangeDetectionStrategy, Component, inject, input, output, signal, viewChild } from '@angular/core';
import { UnsentTextsService } from '@app/core';
import { SurveyAnswer, SurveyBlock, SurveyBlockValidity } from '@app/surveys';
import { SurveyBlockComponent } from '@app/surveys/components';
import { DrawerFormComponent } from '@app/ui/components';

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
  readonly onSave = output<SurveyAnswer[]>();

  protected readonly surveyValid = signal(false);
  private readonly questions = viewChild.required(SurveyBlockComponent);
  private answers: SurveyAnswer[] = [];

  constructor() {
    inject(UnsentTextsService).watch(() => this.questions().hasChanged && !this.isSending());
  }

  protected handleValid({ valid, blockAnswers }: SurveyBlockValidity): void {
    this.surveyValid.set(valid);
    this.answers = blockAnswers?.push_answers ?? [];
  }

  protected save(): void {
    if (this.surveyValid()) this.onSave.emit(this.answers);
  }
}
