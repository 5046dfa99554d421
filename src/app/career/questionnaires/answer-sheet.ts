import { HttpErrorResponse } from '@angular/common/http';
import { WritableSignal, signal } from '@angular/core';
import { AbstractControl, ValidatorFn, Validators } from '@angular/forms';
import { isRefused, isUnanswered } from '@app/core';
import { Observable, catchError, defer, map, of, switchMap, tap, toArray } from 'rxjs';
import { FileAnswers, Omission } from './file-answers';
import {
  AnswerControls,
  QuestionnaireForm,
  createForm,
  listQuestions,
  listTypedTexts,
  readActionPlanChanges,
  readAnswerChanges,
} from './questionnaire-form';
import { QuestionnaireModel } from './questionnaire-model';
import { QuestionAnswer, Questionnaire, QuestionnaireQuestion } from './questionnaire.models';
import { urlToFile } from './url-to-file';

/** The ways to hand an item in, each with what the item says from then on. */
const MARKS = { submit: 'traineeSignoff', review: 'requestReview' } as const;

type Submission = keyof typeof MARKS;

/** What a save is for. The app makes the first kind by itself. */
export type SavePurpose = 'autosave' | 'progress' | Submission;

export const isSubmission = (purpose: SavePurpose): purpose is Submission => purpose in MARKS;

/** The item has been handed in or completed elsewhere. */
export class ClosedItemError extends HttpErrorResponse {
  constructor() {
    super({ status: 409 });
  }
}

/** The first step closes the questions, the second one the action plan too. */
const countSteps = ({ completedDate, traineeSignoff }: Questionnaire) =>
  completedDate ? 2 : Number(traineeSignoff);

/** One questionnaire with the user's answers: those that the service has, and those in the form. */
export class AnswerSheet {
  private readonly item: WritableSignal<Questionnaire>;
  private readonly answers: WritableSignal<QuestionnaireForm>;
  private readonly files: FileAnswers;
  private editCount = 0;
  private storedEditCount = 0;
  /** Of the last submission, which may have arrived without an answer. */
  private submittedEditCount?: number;
  /** A save that has failed may have changed the item all the same. */
  private isOutdated = false;

  constructor(
    item: Questionnaire,
    private readonly model: QuestionnaireModel,
    /** Takes the texts that the item has no place for any more. */
    private readonly handBack: (text: string) => void,
  ) {
    this.item = signal(item);
    this.answers = signal(this.createForm());
    this.files = new FileAnswers(model);
  }

  get questionnaire(): Questionnaire {
    return this.item();
  }

  get form(): QuestionnaireForm {
    return this.answers();
  }

  get hasUnstoredAnswers(): boolean {
    return this.editCount > this.storedEditCount;
  }

  listTypedTexts(): string[] {
    return listTypedTexts(this.questionnaire, this.form);
  }

  /** The user leaves without what isn't stored. */
  giveUp(): void {
    this.storedEditCount = this.editCount;
  }

  /** There are none for a question that its author has added in the meantime. */
  controlsOf({ id }: QuestionnaireQuestion): AnswerControls | undefined {
    return this.form.controls.answers.controls[id];
  }

  isMissing(question: QuestionnaireQuestion): boolean {
    return !!this.controlsOf(question)?.controls.answer.invalid;
  }

  /** Yields the files that the service doesn't take. It has the answers all the same. */
  store(purpose: SavePurpose): Observable<Omission[]> {
    return defer(() => (this.isOutdated ? this.find(purpose) : of(undefined))).pipe(
      switchMap((found) => (found ? of(found) : this.send(purpose))),
    );
  }

  /** Yields that nothing is missing if an earlier save has handed the item in as it stands here without an answer. */
  find(purpose: SavePurpose): Observable<Omission[] | undefined> {
    const marks = purpose === 'review' ? Object.values(MARKS) : [MARKS.submit];
    return this.model.getQuestionnaire(this.questionnaire.id).pipe(
      map((item) => {
        this.isOutdated = false;
        const isHandedIn = marks.some((mark) => item[mark] && !this.questionnaire[mark]);
        const isUnchanged = this.editCount === this.submittedEditCount;
        // It may also have been handed in elsewhere, with other texts.
        const isComplete = isHandedIn && isUnchanged && !listTypedTexts(item, this.form).length;
        if (isComplete) this.show(item);
        else this.follow(item); // what was changed since goes out all the same
        return isComplete ? [] : undefined;
      }),
    );
  }

  /** Files, then all else: an item that has been handed in takes nothing more. While a file is missing it isn't. */
  private send(purpose: SavePurpose): Observable<Omission[]> {
    const { editCount } = this;
    this.isOutdated = true;
    const files = this.listFileQuestions().flatMap((question) => {
      const controls = this.controlsOf(question)?.controls;
      return controls ? [{ question, controls }] : [];
    });
    return this.files.send(this.questionnaire.id, files, purpose === 'autosave').pipe(
      toArray(),
      switchMap((omissions) => {
        const isWhole = !omissions.length;
        const actualPurpose = isWhole || !isSubmission(purpose) ? purpose : 'progress';
        return this.sendAnswers(actualPurpose, editCount).pipe(
          tap((item) => {
            this.isOutdated = false;
            if (actualPurpose === 'submit') return this.show(item);
            this.follow(item);
            if (!isWhole) return; // what is missing stays in the form
            if (purpose !== 'autosave') return this.show(item);
            this.storedEditCount = editCount; // the form stays: the user may be typing
          }),
          map(() => omissions),
        );
      }),
    );
  }

  private sendAnswers(purpose: SavePurpose, editCount: number): Observable<Questionnaire> {
    const { form, questionnaire } = this;
    if (isSubmission(purpose)) this.submittedEditCount = editCount;
    const reply$ = this.model.patchQuestionnaire(
      isSubmission(purpose) ? { ...questionnaire, [MARKS[purpose]]: true } : questionnaire,
      readAnswerChanges(questionnaire, form),
      readActionPlanChanges(questionnaire, form),
    );
    return reply$.pipe(
      catchError((failure: unknown) => {
        if (!isUnanswered(failure)) this.submittedEditCount = undefined; // it hasn't arrived
        if (!isRefused(failure)) throw failure;
        // Perhaps the item has been closed elsewhere.
        return this.find(purpose).pipe(
          catchError((error: unknown) => {
            throw error instanceof ClosedItemError ? error : failure;
          }),
          map(() => {
            throw failure;
          }),
        );
      }),
    );
  }

  /** The form stays as it is, unless the item has been closed elsewhere. */
  private follow(item: Questionnaire): void {
    if (countSteps(item) <= countSteps(this.questionnaire)) return this.item.set(item);
    const texts = listTypedTexts(item, this.form);
    this.show(item);
    if (texts.length) this.handBack(texts.join('\n\n'));
    throw new ClosedItemError();
  }

  /** Has the form show the item as it is stored. */
  private show(item: Questionnaire): void {
    this.item.set(item);
    this.answers.set(this.createForm(this.form));
  }

  private listFileQuestions(): QuestionnaireQuestion[] {
    return listQuestions(this.questionnaire).filter(({ fieldType }) => fieldType === 'file');
  }

  private createForm(former?: QuestionnaireForm): QuestionnaireForm {
    const form = createForm(this.questionnaire, former);
    this.editCount = 0;
    this.storedEditCount = 0;
    this.submittedEditCount = undefined;
    form.valueChanges.subscribe(() => this.editCount++);
    for (const { answers, id } of this.listFileQuestions()) {
      const { answer } = form.controls.answers.controls[id].controls;
      if (answers.trainee?.answer && !answer.value?.size) void fetchFile(answers.trainee, answer);
    }
    return form;
  }
}

/** A stored file stands there by its name, and counts as missing until it is here. One that can't be fetched doesn't. */
async function fetchFile({ answer, filename }: QuestionAnswer, control: AbstractControl): Promise<void> {
  const name = filename ?? '';
  const awaited = new File([], name);
  const isAwaited: ValidatorFn = ({ value }) => (value === awaited ? { required: true } : null);
  if (control.hasValidator(Validators.required)) control.addValidators(isAwaited);
  control.setValue(awaited, { emitEvent: false });
  const file = await urlToFile({ name, url: `${answer}` }).catch(() => new File([], name));
  if (control.value !== awaited) return; // the user has picked or removed one meanwhile
  control.setValue(file, { emitEvent: false });
  control.markAsUntouched(); // no longer complains
}
