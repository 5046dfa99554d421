import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, ValueChangeEvent } from '@angular/forms';
import { I18nPipe, NotificationService } from '@app/core';
import {
  FileDownloadComponent,
  FileUploadComponent,
  MarkupComponent,
  OrvelTextareaComponent,
} from '@app/widgets/components';
import { switchMap, tap } from 'rxjs';
import { AnswerChoicesComponent } from './answer-choices.component';
import { DocumentLinkComponent } from './document-link.component';
import { FileAnswerToFileUrlsPipe } from './file-answer-to-file-urls.pipe';
import { AnswerControls, createAnswerControl, isAnswered } from './questionnaire-form';
import { QuestionnaireQuestion } from './questionnaire.models';

/** A question with the user's answer and, to be read only, the reviewer's. */
@Component({
  selector: 'orvel-questionnaire-question',
  imports: [
    AnswerChoicesComponent,
    DocumentLinkComponent,
    FileAnswerToFileUrlsPipe,
    FileDownloadComponent,
    FileUploadComponent,
    I18nPipe,
    MarkupComponent,
    OrvelTextareaComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './questionnaire-question.component.html',
  styleUrl: './questionnaire-question.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.missing]': 'isMissing()' },
})
export class QuestionnaireQuestionComponent {
  private readonly notificationService = inject(NotificationService);

  /** Of the field: no other on the page has it. */
  readonly name = input.required<string>();
  readonly question = input.required<QuestionnaireQuestion>();
  readonly controls = input.required<AnswerControls>();
  readonly maxKBFileSize = input<number>();
  readonly acceptedExtensions = input('');
  /** A choice is one at once, a text when the user leaves it. */
  readonly answered = output();

  private readonly lastEvent = toSignal(
    toObservable(this.controls).pipe(
      switchMap(({ controls }) => controls.answer.events),
      tap((event) => {
        if (event instanceof ValueChangeEvent && this.question().fieldType !== 'text') this.answered.emit();
      }),
    ),
    { equal: () => false },
  );

  protected readonly titleId = computed(() => `${this.name()}-title`);
  protected readonly answer = computed(() => this.controls().controls.answer as FormControl);
  protected readonly isMissing = computed(() => {
    this.lastEvent();
    const { dirty, invalid, touched } = this.answer();
    return invalid && (dirty || touched);
  });
  /** Other fields say below them that they are missing. */
  protected readonly needsMessage = computed(() =>
    ['file', 'multiselect'].includes(this.question().fieldType),
  );
  protected readonly hasOptions = computed(() => {
    const { additionalTextField, fieldType, options } = this.question();
    return !['select', 'multiselect'].includes(fieldType) || !!additionalTextField || !!options.length;
  });
  protected readonly isReviewed = computed(() => isAnswered(this.question().answers.reviewer));
  protected readonly reviewerAnswer = computed(() =>
    createAnswerControl({ ...this.question(), disabled: true }, this.question().answers.reviewer?.answer),
  );

  /** Fields that close because the item was handed in elsewhere lose the focus, too. */
  protected reportText(): void {
    if (!this.question().disabled) this.answered.emit();
  }

  /** What is wrong with a file that the user has picked. */
  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }
}
