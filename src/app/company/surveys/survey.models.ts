export enum SurveyType {
  Survey = 'survey',
  Recognition = 'recognition',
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
}
