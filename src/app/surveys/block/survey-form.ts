import { AbstractControl, FormControl, Validators } from '@angular/forms';
import { createChoiceList, readChoiceList } from '@app/widgets';
import { SurveyAnswerContent, SurveyQuestion, SurveyQuestionType } from './survey-block.models';

const hasChoiceList = ({ questionType, isMultiple }: SurveyQuestion) =>
  questionType === SurveyQuestionType.Options && !!isMultiple;

/** The control for a question, with the answer that is stored. */
export function createControl(question: SurveyQuestion, isDisabled: boolean): AbstractControl {
  const { answer, isRequired, options, questionType } = question;
  if (hasChoiceList(question))
    return createChoiceList(question, Array.isArray(answer) ? answer : [], isDisabled);
  // The faces stand for the options by their places, from 1.
  const face =
    questionType === SurveyQuestionType.FacesForOptions && options.findIndex(({ key }) => key === answer) + 1;
  return new FormControl(
    { value: face || (answer ?? null), disabled: isDisabled },
    isRequired ? Validators.required : null,
  );
}

/** What is sent for a question. */
export function readAnswer(question: SurveyQuestion, control: AbstractControl): SurveyAnswerContent {
  const { options, questionType } = question;
  if (hasChoiceList(question)) return readChoiceList(question, control);
  if (questionType === SurveyQuestionType.FacesForOptions) return options[control.value - 1]?.key ?? null;
  return control.value;
}
