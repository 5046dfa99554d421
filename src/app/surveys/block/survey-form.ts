import { AbstractControl, FormArray, FormControl, ValidatorFn, Validators } from '@angular/forms';
import { emptySelectionValidator, maxSelectionValidator, minSelectionValidator } from '@app/widgets';
import { SurveyAnswerContent, SurveyQuestion, SurveyQuestionType } from './survey-block.models';

/** Several options have a control each, in a list. */
const hasList = ({ questionType, isMultiple }: SurveyQuestion) =>
  questionType === SurveyQuestionType.Options && !!isMultiple;

/** The control for a question, with the answer that is stored. */
export function createControl(question: SurveyQuestion, isDisabled: boolean): AbstractControl {
  const { answer, isRequired, options, questionType } = question;
  if (hasList(question)) return createList(question, isDisabled);
  // The faces stand for the options by their places, from 1.
  const face =
    questionType === SurveyQuestionType.FacesForOptions && options.findIndex(({ key }) => key === answer) + 1;
  return new FormControl(
    { value: face || (answer ?? null), disabled: isDisabled },
    isRequired ? Validators.required : null,
  );
}

function createList(question: SurveyQuestion, isDisabled: boolean): FormArray {
  const { answer, isRequired, maxChoices, minChoices, options } = question;
  const validators: ValidatorFn[] = [];
  if (maxChoices) validators.push(maxSelectionValidator(maxChoices));
  if (minChoices) validators.push(minSelectionValidator(minChoices));
  if (isRequired) validators.push(emptySelectionValidator());
  const isChosen = (key: string | number) => Array.isArray(answer) && answer.includes(key);
  return new FormArray(
    options.map(({ key }) => new FormControl({ value: isChosen(key), disabled: isDisabled })),
    validators,
  );
}

/** What is sent for a question. */
export function readAnswer(question: SurveyQuestion, control: AbstractControl): SurveyAnswerContent {
  const { options, questionType } = question;
  if (hasList(question)) return options.filter((_, index) => control.value[index]).map(({ key }) => key);
  if (questionType === SurveyQuestionType.FacesForOptions) return options[control.value - 1]?.key ?? null;
  return control.value;
}
