import { ListPage, Pagination } from '@app/core';
import { CompanyUser } from '@app/widgets';

/** The lists that the service keeps for each user. */
export enum EvaluationListType {
  /** By the user, and sent to the colleague. */
  given = 'given',
  received = 'received',
  /** By the user, and still with the manager. */
  notValidated = 'not_validated',
  /** The user is their manager. */
  toReview = 'to_review',
  /** The user has sent them on as their manager. */
  validated = 'validated',
}

export interface EvaluationPeriod {
  id: number;
  startDate: Date | null;
  endDate: Date | null;
}

/** One that the user can still evaluate a colleague for. */
export interface EvaluationPeriodOption extends EvaluationPeriod {
  /** Where the questions begin. */
  firstBlockId: number;
}

export interface EvaluationScore {
  /** In percent. */
  score?: number | null;
  /** "pass", or any other text for a failure. */
  result: string;
}

/** What all colleagues together think. */
export interface EvaluationSummary extends EvaluationScore {
  id: number;
  name: string;
  period: EvaluationPeriod;
}

export interface EvaluationBlock extends EvaluationScore {
  title: string;
}

/** What the manager wants to have changed. */
export interface EvaluationNote {
  createdAt: Date | null;
  message: string;
  employee?: CompanyUser;
}

/** What one colleague thinks of another. */
export interface EvaluationDetails extends EvaluationSummary {
  /** Whom it is about. */
  employee?: CompanyUser;
  evaluator: CompanyUser | null;
  /** Reviews it first. Without one it goes straight to the colleague. */
  manager: CompanyUser | null;
  blocks: EvaluationBlock[];
  /** Until it has been sent to the colleague. */
  canEdit: boolean;
  firstBlockId: number;
  notes: EvaluationNote[];
}

/** What the user may evaluate colleagues in. */
export interface AvailableEvaluation {
  id: number;
  name: string;
}

export type EvaluationOverviewPage = ListPage<EvaluationSummary> & Pagination;
export type EvaluationsPage = ListPage<EvaluationDetails> & Pagination;
export type AvailableEvaluationsPage = ListPage<AvailableEvaluation> & Pagination;
export type EvaluationEmployeesPage = ListPage<CompanyUser> & Pagination;

/** The colleague whom the user wants to evaluate. */
export interface EvaluationPeriodSelection {
  evaluation: AvailableEvaluation;
  employee: CompanyUser;
}
