import { isUnanswered } from '@app/core';
import { EMPTY, Observable, catchError, concat, concatMap, defer, from, ignoreElements, of, tap } from 'rxjs';
import { AnswerControls } from './questionnaire-form';
import { QuestionnaireModel } from './questionnaire-model';
import { QuestionnaireQuestion } from './questionnaire.models';

interface FileAnswer {
  question: QuestionnaireQuestion;
  controls: AnswerControls['controls'];
}

/** What a save has left out, although the service has the answers. */
export interface Omission {
  /** Of the file, or of the question that takes one. */
  name: string;
  /** A translation key; none when the user has heard of it before. */
  reason?: string;
}

/** The files of a questionnaire, which are stored one by one. What the service doesn't take holds up nothing else. */
export class FileAnswers {
  private readonly refusedFiles = new Set<File>();

  constructor(private readonly model: QuestionnaireModel) {}

  send(itemId: number, answers: FileAnswer[], isAutosave: boolean): Observable<Omission> {
    return concat(
      from(answers).pipe(concatMap((answer) => this.remove(itemId, answer))),
      from(answers).pipe(concatMap((answer) => this.upload(answer, isAutosave))),
    );
  }

  private remove(itemId: number, { controls, question }: FileAnswer): Observable<Omission> {
    const { trainee } = question.answers;
    const isRemoved = Array.isArray(controls.answer.value) && !controls.answer.value.length;
    return isRemoved && trainee?.answer
      ? reportFailure(this.model.deleteFile(itemId, trainee.id), trainee.filename ?? question.title)
      : EMPTY;
  }

  /** A new file takes the place of the stored one. */
  private upload(answer: FileAnswer, isAutosave: boolean): Observable<Omission> {
    const { controls, question } = answer;
    const picked: unknown = controls.answer.value;
    const file: File | undefined = Array.isArray(picked) ? picked[0] : undefined;
    const note$ = defer(() =>
      controls.notes.pristine ? EMPTY : reportFailure(this.put(answer), question.title),
    );
    if (!file) return note$;
    // On a phone each try takes long, so only the user has it sent again.
    if (isAutosave && this.refusedFiles.has(file)) return concat(note$, of({ name: file.name }));
    const stored$ = this.put(answer, file).pipe(
      tap({
        complete: () => {
          // Not again, unless the user has changed it meanwhile.
          if (controls.answer.value === picked) controls.answer.setValue(file, { emitEvent: false });
        },
        error: (failure: unknown) => !isUnanswered(failure) && this.refusedFiles.add(file),
      }),
    );
    return concat(reportFailure(stored$, file.name, 'competences.error.file-uploaded'), note$);
  }

  /** The note goes along with the file, or without one. */
  private put({ controls: { notes }, question }: FileAnswer, file?: File): Observable<unknown> {
    const { id, answers } = question;
    const note = notes.value ?? undefined;
    const sending$ = answers.trainee?.id
      ? this.model.putFileAnswer(file, id, note, answers.trainee.id)
      : this.model.postFileAnswer(file, id, note);
    return sending$.pipe(
      tap(() => {
        if ((notes.value ?? undefined) === note) notes.markAsPristine();
      }),
    );
  }
}

const reportFailure = (request$: Observable<unknown>, name: string, reason = 'questionnaire.save-error') =>
  request$.pipe(
    ignoreElements(),
    catchError(() => of<Omission>({ name, reason })),
  );
