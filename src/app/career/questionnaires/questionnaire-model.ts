import { Observable } from 'rxjs';
import { ActionPlanChange, AnswerChange, Questionnaire } from './questionnaire.models';

/** Where the questionnaires of one kind come from, and where their answers go. */
export interface QuestionnaireModel {
  getQuestionnaire: (id: number) => Observable<Questionnaire>;
  postFileAnswer: (file: File | undefined, questionId: number, note?: string) => Observable<unknown>;
  putFileAnswer: (
    file: File | undefined,
    questionId: number,
    note: string | undefined,
    answerId: number,
  ) => Observable<unknown>;
  deleteFile: (id: number, answerId: number) => Observable<Questionnaire>;
  patchQuestionnaire: (
    questionnaire: Questionnaire,
    answers: AnswerChange[],
    actionPlanFields: ActionPlanChange[],
  ) => Observable<Questionnaire>;
}
