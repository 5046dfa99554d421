import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AbstractControl, FormArray, FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { PluralizePipe } from '@app/widgets';
import {
  CheckboxComponent,
  MarkupComponent,
  OrvelTextareaComponent,
  RadioButtonComponent,
} from '@app/widgets/components';
import { FacesSelectComponent } from './faces-select.component';
import { NpsSelectComponent } from './nps-select.component';
import { SurveyQuestion, SurveyQuestionType } from './survey-block.models';

@Component({
  selector: 'orvel-survey-question',
  imports: [
    CheckboxComponent,
    FacesSelectComponent,
    I18nPipe,
    MarkupComponent,
    NpsSelectComponent,
    OrvelTextareaComponent,
    PluralizePipe,
    RadioButtonComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './survey-question.component.html',
  styleUrl: './survey-question.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SurveyQuestionComponent {
  readonly question = input.required<SurveyQuestion>();
  readonly control = input.required<AbstractControl>();
  readonly noAnswerFace = input(false);

  protected readonly QuestionType = SurveyQuestionType;
  protected readonly titleId = computed(() => `survey-question-${this.question().id}`);
  protected readonly field = computed(() => this.control() as FormControl);
  /** Where several options may be chosen. */
  protected readonly choices = computed(() => {
    const control = this.control();
    return control instanceof FormArray ? (control.controls as FormControl[]) : null;
  });
  protected readonly requiredCount = computed(() => {
    const { isMultiple, isRequired, numberOfAnswers } = this.question();
    return isRequired && isMultiple ? numberOfAnswers : 0;
  });

  /** What is wrong with the chosen options, once the user has changed them. */
  protected getInvalidMessage(): { key: string; n?: number | null } | null {
    const { dirty, errors, touched } = this.control();
    const { maxChoices, minChoices } = this.question();
    if (!errors || !(dirty || touched)) return null;
    if (errors.emptySelection) return { key: 'validators.required' };
    if (errors.minSelection) return { key: 'validators.min-selection', n: minChoices };
    return { key: 'validators.max-selection', n: maxChoices };
  }
}
