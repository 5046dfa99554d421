import { HttpClient } from '@angular/common/http';
import { Type, inject } from '@angular/core';
import { ApiService, Mapper, MapperService } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { CareerItemReply, toCareerTile } from '../career-tile';
import { ActionPlanChange, AnswerChange, Questionnaire } from './questionnaire.models';

export interface QuestionnaireItemReply extends CareerItemReply {
  reviewer?: string | null;
  completed_date?: string | null;
  /** Only of appraisals. */
  time?: string | null;
}

/** What appraisals and workbooks have in common: the same requests, at addresses of their own. */
export abstract class QuestionnaireService<Reply> {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  /** Of the deployment settings. */
  protected abstract readonly paths: Record<'list' | 'item' | 'newFile' | 'storedFile' | 'deletion', string>;
  protected abstract readonly itemMapper: Type<Mapper<Reply, Questionnaire>>;

  /** A file as the first answer to a question. Without a file, only the note. */
  postFileAnswer(file: File | undefined, questionId: number, note?: string | null): Observable<unknown> {
    return this.http.post(this.api.learning(this.paths.newFile), getFileFormData(file, questionId, note));
  }

  /** The same for a question that has been answered, also when that file is gone. */
  putFileAnswer(
    file: File | undefined,
    questionId: number,
    note: string | null | undefined,
    answerId: number,
  ): Observable<unknown> {
    const url = this.api.learning(this.paths.storedFile, answerId);
    return this.http.put(url, getFileFormData(file, questionId, note));
  }

  deleteFile(id: number, answerId: number): Observable<Questionnaire> {
    const url = this.api.learning(this.paths.deletion, id);
    return this.http.post<Reply>(url, { trainee_answer: answerId }).pipe(this.mapper.map(this.itemMapper));
  }

  protected getTiles(mapToTile: (item: QuestionnaireItemReply) => Tile): Observable<Tile[]> {
    return this.http
      .get<QuestionnaireItemReply[]>(this.api.learning(this.paths.list))
      .pipe(this.mapper.mapEach(mapToTile));
  }

  protected getItem(id: number): Observable<Questionnaire> {
    const url = this.api.learning(this.paths.item, id);
    return this.http.get<Reply>(url).pipe(this.mapper.map(this.itemMapper));
  }

  protected patchItem(
    item: Questionnaire,
    answers: AnswerChange[],
    actionPlanFields: ActionPlanChange[],
  ): Observable<Questionnaire> {
    const body = {
      trainee_signoff: item.traineeSignoff,
      request_a_review: item.requestReview, // an appraisal has none, and sends none
      answers: answers.map(({ id, answer, note }) => ({
        answer: answer ?? '',
        question: id,
        additional_notes: note || undefined,
      })),
      action_plans: actionPlanFields.map(({ id, traineeAnswer }) => ({
        answer: traineeAnswer ?? '',
        question: id,
      })),
    };
    const url = this.api.learning(this.paths.item, item.id);
    return this.http.patch<Reply>(url, body).pipe(this.mapper.map(this.itemMapper));
  }
}

/** What the tiles of both have in common. */
export function toQuestionnaireTile(item: QuestionnaireItemReply) {
  const tile = toCareerTile(item);
  return { ...tile, isOverdue: tile.isOverdue && !item.completed_date };
}

function getFileFormData(file: File | undefined, questionId: number, note?: string | null): FormData {
  const form = new FormData();
  form.append('question', String(questionId));
  if (file) form.append('file', file);
  if (note) form.append('additional_notes', note);
  return form;
}
