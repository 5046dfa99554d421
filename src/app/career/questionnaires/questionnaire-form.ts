import { AbstractControl, FormControl, FormGroup, FormRecord, Validators } from '@angular/forms';
import { createChoiceList, readChoiceList } from '@app/widgets';
import {
  ActionPlanChange,
  AnswerChange,
  QuestionAnswer,
  Questionnaire,
  QuestionnaireQuestion,
} from './questionnaire.models';

/** The user's answer to one question. A file is a `File` once it is stored; one that was picked here is in a list. */
export type AnswerControls = FormGroup<{
  answer: AbstractControl;
  notes: FormControl<string | null>;
}>;

/** By the numbers of the questions, and of the fields of the action plan. */
export type QuestionnaireForm = FormGroup<{
  answers: FormRecord<AnswerControls>;
  actionPlanFields: FormRecord<AnswerControls>;
}>;

export const listQuestions = ({ categories }: Questionnaire): QuestionnaireQuestion[] =>
  categories.flatMap(({ questions }) => questions);

/** Each field of the action plan asks for a text, once the user has handed in the answers that it builds on. */
export function listActionPlan(questionnaire: Questionnaire): QuestionnaireQuestion[] {
  const { actionPlanFields = [], completedDate, traineeSignoff, traineeSignoffRequired } = questionnaire;
  return actionPlanFields.map(({ reviewerAnswer, traineeAnswer, ...field }) => ({
    ...field,
    fieldType: 'text',
    options: [],
    answers: {
      trainee: { id: field.id, answer: traineeAnswer },
      reviewer: { id: field.id, answer: reviewerAnswer },
    },
    disabled: !!completedDate || (traineeSignoffRequired && !traineeSignoff),
    requiredForTrainee: false,
    additionalTextField: false,
  }));
}

/** Whether the service has an answer, of the user or of a reviewer. */
export function isAnswered(answer: QuestionAnswer | null | undefined): boolean {
  const content = answer?.answer;
  return Array.isArray(content) ? content.length > 0 : !!content;
}

/** Stored files come from the former form, if there is one: they would take long to fetch again. */
export function createForm(questionnaire: Questionnaire, former?: QuestionnaireForm): QuestionnaireForm {
  const createRecord = (questions: QuestionnaireQuestion[], formerRecord?: FormRecord<AnswerControls>) => {
    const controls = questions.map((question) => [
      question.id,
      createAnswerControls(question, formerRecord?.controls[question.id]),
    ]);
    return new FormRecord<AnswerControls>(Object.fromEntries(controls));
  };
  return new FormGroup({
    answers: createRecord(listQuestions(questionnaire), former?.controls.answers),
    actionPlanFields: createRecord(listActionPlan(questionnaire)),
  });
}

function createAnswerControls(question: QuestionnaireQuestion, former?: AnswerControls): AnswerControls {
  const { additionalTextField, answers, disabled, fieldType } = question;
  const { answer, filename, note } = answers.trainee ?? {};
  const file: unknown = answer && former?.controls.answer.value;
  const value = fieldType === 'file' ? file instanceof File && file.name === filename && file : answer;
  return new FormGroup({
    answer: createAnswerControl(question, value || null),
    notes: new FormControl({ value: (additionalTextField && note) || null, disabled }),
  });
}

export function createAnswerControl(question: QuestionnaireQuestion, answer: unknown): AbstractControl {
  const { disabled, fieldType, options, requiredForTrainee, traineeCanAnswer } = question;
  const isRequired = requiredForTrainee && traineeCanAnswer;
  return fieldType === 'multiselect'
    ? createChoiceList({ options, isRequired }, Array.isArray(answer) ? answer.map(Number) : [], disabled)
    : new FormControl({ value: answer, disabled }, isRequired ? Validators.required : null);
}

/** What the user has changed since the form was made. Files are sent in another way. */
export function readAnswerChanges(questionnaire: Questionnaire, form: QuestionnaireForm): AnswerChange[] {
  const questions = listQuestions(questionnaire).filter(
    ({ fieldType, traineeCanAnswer }) => traineeCanAnswer && fieldType !== 'file',
  );
  return listChanges(questions, form.controls.answers).map(([question, { answer, notes }]) => ({
    id: question.id,
    answer: readAnswer(question, answer),
    note: notes.value,
  }));
}

export function readActionPlanChanges(
  questionnaire: Questionnaire,
  form: QuestionnaireForm,
): ActionPlanChange[] {
  return listChanges(listActionPlan(questionnaire), form.controls.actionPlanFields).map(
    ([{ id, traineeCanAnswer }, { answer }]) => ({ id, traineeAnswer: answer.value, traineeCanAnswer }),
  );
}

/** What was typed and isn't stored, also in categories that are folded up. */
export function listTypedTexts(questionnaire: Questionnaire, { controls }: QuestionnaireForm): string[] {
  const changes = [
    ...listChanges(listQuestions(questionnaire), controls.answers),
    ...listChanges(listActionPlan(questionnaire), controls.actionPlanFields),
  ];
  return changes.flatMap(([{ answers, fieldType }, { answer, notes }]) => [
    ...(fieldType === 'text' ? readTypedText(answer, answers.trainee?.answer) : []),
    ...readTypedText(notes, answers.trainee?.note),
  ]);
}

function readTypedText({ dirty, value }: AbstractControl<string | null>, stored: unknown): string[] {
  const text = value?.trim();
  return dirty && text && text !== `${stored ?? ''}`.trim() ? [text] : [];
}

function listChanges(questions: QuestionnaireQuestion[], { controls }: FormRecord<AnswerControls>) {
  return questions
    .filter(({ id }) => controls[id]?.dirty)
    .map((question) => [question, controls[question.id].controls] as const);
}

const readAnswer = (question: QuestionnaireQuestion, control: AbstractControl) =>
  question.fieldType === 'multiselect' ? `[${readChoiceList(question, control).join()}]` : control.value;
