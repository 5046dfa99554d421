import { HttpErrorResponse } from '@angular/common/http';
import { WritableSignal, signal } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import {
  EMPTY,
  Observable,
  concat,
  concatMap,
  defer,
  from,
  ignoreElements,
  map,
  of,
  switchMap,
  tap,
} from 'rxjs';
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

/** It takes no more answers. */
const isClosed = ({ completedDate, traineeSignoff }: Questionnaire) => !!completedDate || traineeSignoff;

/** One questionnaire with the user's answers: those that the service has, and those in the form. */
export class AnswerSheet {
  private readonly item: WritableSignal<Questionnaire>;
  private readonly answers: WritableSignal<QuestionnaireForm>;
  private editCount = 0;
  private storedEditCount = 0;
  /** Of the last submission, which may have arrived without an answer. */
  private submittedEditCount?: number;
  /** A save that has failed may have changed the item all the same. */
  private isOutdated = false;

  constructor(
    item: Questionnaire,
    private readonly model: QuestionnaireModel,
  ) {
    this.item = signal(item);
    this.answers = signal(this.createForm());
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

  store(purpose: SavePurpose): Observable<Questionnaire> {
    return defer(() => (this.isOutdated ? this.find(purpose) : of(undefined))).pipe(
      switchMap((found) => (found ? of(found) : this.send(purpose))),
    );
  }

  /** Yields the item if an earlier save has handed it in as it stands here, although no answer came. */
  find(purpose: SavePurpose): Observable<Questionnaire | undefined> {
    const marks = purpose === 'review' ? Object.values(MARKS) : [MARKS.submit];
    return this.model.getQuestionnaire(this.questionnaire.id).pipe(
      map((item) => {
        const isHandedIn = marks.some((mark) => item[mark] && !this.questionnaire[mark]);
        const isComplete = isHandedIn && this.editCount === this.submittedEditCount;
        const isTooLate = isClosed(item) && !isClosed(this.questionnaire) && !isComplete;
        this.isOutdated = false;
        if (isComplete || isTooLate) this.show(item);
        else this.item.set(item); // what was changed since goes out all the same
        if (isTooLate) throw new HttpErrorResponse({ status: 409 });
        return isComplete ? item : undefined;
      }),
    );
  }

  /** Removals, uploads, then all else: an item that has been handed in takes nothing more. */
  private send(purpose: SavePurpose): Observable<Questionnaire> {
    const { editCount } = this;
    this.isOutdated = true;
    if (isSubmission(purpose)) this.submittedEditCount = editCount;
    const files$ = concat(
      defer(() => this.removeFiles()),
      defer(() => this.sendFiles()),
    );
    return concat(
      files$.pipe(ignoreElements()),
      defer(() => this.sendAnswers(purpose)),
    ).pipe(
      tap((item) => {
        this.isOutdated = false;
        if (purpose !== 'autosave') return this.show(item);
        this.item.set(item); // the form stays: the user may be typing
        this.storedEditCount = editCount;
      }),
    );
  }

  /** Has the form show the item as it is stored. */
  private show(item: Questionnaire): void {
    this.item.set(item);
    this.answers.set(this.createForm(this.form));
  }

  private listFileQuestions(): QuestionnaireQuestion[] {
    return listQuestions(this.questionnaire).filter(({ fieldType }) => fieldType === 'file');
  }

  /** Whoever has picked another file has removed the stored one, too. */
  private removeFiles(): Observable<Questionnaire> {
    const { id } = this.questionnaire;
    const removals = this.listFileQuestions().flatMap((question) => {
      const { trainee } = question.answers;
      const isChanged = Array.isArray(this.controlsOf(question)?.controls.answer.value);
      return isChanged && trainee?.answer ? [this.model.deleteFile(id, trainee.id)] : [];
    });
    return concat(...removals).pipe(tap((item) => this.item.set(item)));
  }

  private sendFiles(): Observable<unknown> {
    return from(this.listFileQuestions()).pipe(concatMap((question) => this.sendFile(question)));
  }

  private sendFile(question: QuestionnaireQuestion): Observable<unknown> {
    const controls = this.controlsOf(question)?.controls;
    const { id, answers } = question;
    const answer: unknown = controls?.answer.value;
    const note = controls?.notes.value ?? undefined;
    const file: File | undefined = Array.isArray(answer) ? answer[0] : undefined;
    if (!controls || (!file && controls.notes.pristine)) return EMPTY;
    const sending$ = answers.trainee?.id
      ? this.model.putFileAnswer(file, id, note, answers.trainee.id)
      : this.model.postFileAnswer(file, id, note);
    return sending$.pipe(
      tap(() => {
        // Not again, unless the user has changed it meanwhile.
        if (file && controls.answer.value === answer) controls.answer.setValue(file, { emitEvent: false });
        if ((controls.notes.value ?? undefined) === note) controls.notes.markAsPristine();
      }),
    );
  }

  private sendAnswers(purpose: SavePurpose): Observable<Questionnaire> {
    const { form, questionnaire } = this;
    return this.model.patchQuestionnaire(
      isSubmission(purpose) ? { ...questionnaire, [MARKS[purpose]]: true } : questionnaire,
      readAnswerChanges(questionnaire, form),
      readActionPlanChanges(questionnaire, form),
    );
  }

  private createForm(former?: QuestionnaireForm): QuestionnaireForm {
    const form = createForm(this.questionnaire, former);
    this.editCount = 0;
    this.storedEditCount = 0;
    this.submittedEditCount = undefined;
    form.valueChanges.subscribe(() => this.editCount++);
    for (const { answers, id } of this.listFileQuestions()) {
      const { answer } = form.controls.answers.controls[id].controls;
      if (answers.trainee?.answer && !answer.value) void fetchFile(answers.trainee, answer);
    }
    return form;
  }
}

/** Until it is here, a stored file counts as missing. One that can't be fetched stands there by its name. */
async function fetchFile({ answer, filename }: QuestionAnswer, control: AbstractControl): Promise<void> {
  const name = filename ?? '';
  const file = await urlToFile({ name, url: `${answer}` }).catch(() => new File([], name));
  if (control.dirty) return; // the user has picked or removed one meanwhile
  control.setValue(file, { emitEvent: false });
  control.markAsUntouched(); // no longer complains
}
