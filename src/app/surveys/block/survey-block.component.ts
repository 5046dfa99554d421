import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AbstractControl, FormGroup } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { InfoPanelComponent, MarkupComponent } from '@app/widgets/components';
import { startWith } from 'rxjs';
import { SurveyAnswer, SurveyBlock, SurveyBlockValidity } from './survey-block.models';
import { createControl, readAnswer } from './survey-form';
import { SurveyQuestionComponent } from './survey-question.component';

/** The questions of one block as a form. It sends nothing, and another block needs another one of these. */
@Component({
  selector: 'orvel-survey-block',
  imports: [I18nPipe, InfoPanelComponent, MarkupComponent, SurveyQuestionComponent],
  template: `
    @let block = surveyBlock();
    @if (block.anonymousMessage; as message) {
      <orvel-info-panel [title]="'surveys.info-panel-title' | i18n" [body]="message" />
    }
    @if (block.introduction; as introduction) {
      <orvel-markup [markup]="introduction" />
    }
    @if (!block.hideTitle && block.title) {
      <h2>{{ block.title }}</h2>
    }
    @if (block.description; as description) {
      <orvel-markup [markup]="description" />
    }
    @for (question of block.questions; track question) {
      <orvel-survey-question
        [question]="question"
        [control]="form.controls[question.id]"
        [noAnswerFace]="noAnswerFace()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    orvel-info-panel {
      margin-bottom: var(--orvel-space-16);
    }

    h2 {
      font: var(--orvel-text-heading-2);
      overflow-wrap: anywhere;
    }

    orvel-markup + h2 {
      margin-top: var(--orvel-space-24);
    }

    h2 + orvel-markup {
      margin-top: var(--orvel-space-4);
    }

    * + orvel-survey-question {
      margin-top: 3.6rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SurveyBlockComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly surveyBlock = input.required<SurveyBlock>();
  readonly isReadOnly = input(false);
  /** Lets people say that they rather don't say. */
  readonly noAnswerFace = input(false);
  /** At the start, and after every change. */
  readonly onValid = output<SurveyBlockValidity>();

  protected form!: FormGroup<Record<string, AbstractControl>>;

  /** By the user. */
  get hasChanged(): boolean {
    return this.form.dirty;
  }

  ngOnInit(): void {
    const { questions } = this.surveyBlock();
    this.form = new FormGroup(
      Object.fromEntries(
        questions.map((question) => [question.id, createControl(question, this.isReadOnly())]),
      ),
    );
    this.form.valueChanges
      .pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.onValid.emit(this.checkAnswers()));
  }

  /** As far as there are any, valid or not. */
  readAnswers(): SurveyAnswer[] {
    return this.surveyBlock().questions.map((question) => ({
      question_id: question.id,
      content: readAnswer(question, this.form.controls[question.id]),
    }));
  }

  private checkAnswers(): SurveyBlockValidity {
    const { valid } = this.form;
    return valid ? { valid, blockAnswers: { push_answers: this.readAnswers() } } : { valid };
  }
}
