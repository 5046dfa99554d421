import { PaginationReply } from '@app/core';
import { Tile } from '@app/tiles';
import { EvaluationRole } from './evaluations.models';

export enum SurveyType {
  /** A survey of the company. The tiles of these name no type. */
  Survey = 'survey',
  /** Follows a recognition that the user has just given. */
  Recognition = 'recognition',
  /** About one employee, for one period. */
  Evaluation = 'evaluation',
  EvaluationReadOnly = 'evaluationReadOnly',
  KnowledgeCheck = 'knowledgecheck',
  KnowledgeCheckReadOnly = 'knowledgeCheckReadOnly',
}

/** Which survey to play, and what it is about. The numbers that a kind of survey doesn't need are 0. */
export interface SurveyDrawerRequest {
  id: number;
  type: SurveyType;
  /** The first block. */
  blockId: number;
  name: string;
  recognitionId: number;
  employeeId: number;
  periodId: number;
  isReadOnly: boolean;
  /** What the user has to do with an evaluation whose answers are shown. */
  role?: EvaluationRole;
}

/** A survey that can be played: a tile with what its kind needs. */
export interface SurveyEntry extends Tile {
  /** None for a survey of the company. */
  surveyType?: SurveyType;
  recognitionId?: number;
  employeeId?: number;
  periodId?: number;
}

/** An evaluation of one colleague isn't that of another one, though both have the same number. */
export const identifySurvey = ({ employeeId, id, periodId, recognitionId, surveyType }: SurveyEntry) =>
  [surveyType, id, recognitionId, employeeId, periodId].join('/');

export interface PushSurvey {
  id: number;
  name: string;
  endDate?: string | null;
  firstBlockId: number;
}

export interface PushSurveysPage {
  surveys: PushSurvey[];
  pagination: PaginationReply;
}
