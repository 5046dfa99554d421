import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SurveyBlock, SurveyQuestion, SurveyQuestionType } from '@app/surveys';
import { KnowledgeCheckResultsModalComponent, SurveyBlockComponent } from '@app/surveys/components';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

const OPTIONS = ['Opening the bar', 'Serving at the table', 'Closing and counting'].map((label, key) => ({
  key,
  label,
}));

const block = (id: number, ...questions: Partial<SurveyQuestion>[]): SurveyBlock => ({
  id,
  questions: questions.map((question, index) => ({
    id: 10 * id + index,
    questionType: '',
    title: '',
    options: OPTIONS,
    ...question,
  })),
});

const { Faces, FacesForOptions, Options, Score, Text } = SurveyQuestionType;

@Component({
  selector: 'gallery-surveys',
  imports: [ButtonComponent, ExampleComponent, SurveyBlockComponent],
  template: `
    <gallery-example name="Questions">
      <orvel-survey-block [surveyBlock]="questions" />
    </gallery-example>
    <gallery-example name="Answers">
      <orvel-survey-block [surveyBlock]="answers" [isReadOnly]="true" />
    </gallery-example>
    <gallery-example name="When clocking in">
      <orvel-survey-block [surveyBlock]="clockingIn" [noAnswerFace]="true" />
    </gallery-example>
    <gallery-example name="Results of a knowledge check, opened">
      <orvel-button (click)="showResults('75%', '3/4', 'pass')">Passed</orvel-button>
      <orvel-button (click)="showResults('25%', '1/4', 'fail')">Failed</orvel-button>
    </gallery-example>
  `,
  styles: `
    orvel-survey-block {
      flex: 1;
      min-width: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SurveysSection {
  private readonly modalService = inject(OrvelModalService);

  protected readonly questions: SurveyBlock = {
    ...block(
      1,
      { questionType: Faces, title: 'How was the shift?', isRequired: true },
      { questionType: Score, title: 'Would you recommend us?', description: '0 is “never”.' },
      { questionType: Options, title: 'What do you like best?' },
      {
        questionType: Options,
        title: 'What did you do this week?',
        isRequired: true,
        isMultiple: true,
        numberOfAnswers: 2,
      },
      { questionType: Text, title: 'What else should we know?' },
    ),
    anonymousMessage: 'Nobody sees who wrote what.',
    introduction: '<p>Tell us how it <b>went</b>.</p>',
  };
  protected readonly answers = block(
    2,
    { questionType: FacesForOptions, title: 'How was the team?', answer: 1 },
    { questionType: Score, title: 'And our kitchen?', answer: 7 },
    { questionType: Options, title: 'What do you like best?', answer: 1 },
    { questionType: Options, title: 'What did you do this week?', isMultiple: true, answer: [0, 2] },
    { questionType: Text, title: 'What else should we know?', answer: 'The new lockers are great.' },
  );
  protected readonly clockingIn = block(3, { questionType: Faces, title: 'How do you feel today?' });

  protected showResults(percentage: string, correctAnswers: string, result: string): void {
    this.modalService.open(KnowledgeCheckResultsModalComponent, { percentage, correctAnswers, result });
  }
}
