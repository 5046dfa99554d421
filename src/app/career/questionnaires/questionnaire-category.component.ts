import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  computed,
  input,
  linkedSignal,
  output,
  untracked,
} from '@angular/core';
import { pause } from '@app/core';
import { MarkupComponent } from '@app/widgets/components';
import { AnswerSheet } from './answer-sheet';
import { QuestionnaireQuestionComponent } from './questionnaire-question.component';
import { QuestionnaireCategory } from './questionnaire.models';

/** As many as a phone shows. */
const FIRST_COUNT = 2;

/** The questions of an unfolded category, drawn one after the other: all at once, they would hold up the tap. */
@Component({
  selector: 'orvel-questionnaire-category',
  imports: [MarkupComponent, QuestionnaireQuestionComponent],
  template: `
    @if (category().description; as description) {
      <orvel-markup [markup]="description" />
    }
    @for (question of drawnQuestions(); track question.id) {
      @if (sheet().controlsOf(question); as controls) {
        <orvel-questionnaire-question
          [name]="question.id.toString()"
          [question]="question"
          [controls]="controls"
          [maxKBFileSize]="maxKBFileSize()"
          [acceptedExtensions]="acceptedExtensions()"
          (answered)="answered.emit()"
        />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 2.8rem;
      padding-bottom: 32px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuestionnaireCategoryComponent {
  readonly category = input.required<QuestionnaireCategory>();
  readonly sheet = input.required<AnswerSheet>();
  readonly maxKBFileSize = input<number>();
  readonly acceptedExtensions = input('');
  readonly answered = output();

  private readonly reach = linkedSignal(() => untracked(() => Math.max(FIRST_COUNT, this.countToMissing())));
  protected readonly drawnQuestions = computed(() => this.category().questions.slice(0, this.reach()));

  constructor() {
    afterRenderEffect(() => {
      if (this.reach() < this.category().questions.length)
        void pause().then(() => this.reach.update((reach) => reach + 1));
    });
  }

  /** Whoever is led to an answer that is missing finds it there. */
  private countToMissing(): number {
    const isMissing = this.category().questions.map(
      (question) => this.sheet().isMissing(question) && this.sheet().controlsOf(question)?.touched,
    );
    return isMissing.indexOf(true) + 1;
  }
}
