/** What the user has to do with an evaluation. */
export enum EvaluationRole {
  /** Gives the feedback. */
  Evaluator = 'evaluator',
  /** Is the one whom it is about. */
  Evaluated = 'evaluated',
  /** Reviews it and sends it on. */
  Manager = 'manager',
}

export interface EvaluationDrawerRequest {
  id: number;
  type: EvaluationRole;
}
