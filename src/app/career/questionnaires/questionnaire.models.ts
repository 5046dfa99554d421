import { FileLink } from '@app/core';

/** An appraisal or a workbook: questions that an employee answers, and a reviewer perhaps beside them. */
export interface Questionnaire {
  id: number;
  title: string;
  /** Markup, as all descriptions here. */
  description?: string | null;
  resourceType: QuestionnaireType;
  guidanceDocument?: FileLink;
  /** Without those that are switched off. What belongs to none comes last, in a category of its own. */
  categories: QuestionnaireCategory[];
  actionPlanFields?: ActionPlanField[];
  completedDate: Date | null;
  /** Whether the employee has handed it in. */
  traineeSignoff: boolean;
  traineeSignoffRequired: boolean;
  reviewerSignoff?: boolean;
  reviewerSignoffRequired?: boolean;
  fullSignoff?: boolean;
  reviewerNotes?: string | null;
  traineeCanSeeComments?: boolean;

  /** Only appraisals have these. */
  actionPlanLabel?: string;
  goalDocumentId?: number | null;
  averageLearnerRating?: number | null;
  averageReviewerRating?: number | null;
  /** Whether the reviewer's average is shown. */
  reviewerRatingCalculation?: boolean;

  /** Only workbooks have these. Anything says that there is a reviewer. */
  reviewer?: unknown;
  requestReview?: boolean;
}

export enum QuestionnaireType {
  Workbook = 'workbook',
  Appraisal = 'appraisal',
}

export interface QuestionnaireCategory {
  /** -1 for the questions without a category. */
  id: number;
  title: string;
  description?: string | null;
  enabled: boolean;
  questions: QuestionnaireQuestion[];
}

/** A "rating" is answered like a "select". */
export type QuestionType = 'text' | 'select' | 'rating' | 'multiselect' | 'file';

export interface QuestionnaireQuestion {
  id: number;
  title: string;
  description?: string | null;
  fieldType: QuestionType;
  placeholder?: string;
  options: QuestionOption[];
  answers: QuestionAnswers;
  /** Whether the item has been handed in or completed. */
  disabled: boolean;
  traineeCanAnswer: boolean;
  requiredForTrainee: boolean;
  /** Whether there is room for notes beside the answer. */
  additionalTextField: boolean;
  additionalTextPlaceholder?: string | null;
  /** What its author has attached. */
  file?: FileLink;
}

export interface QuestionOption {
  key: number;
  label: string;
}

export interface QuestionAnswers {
  trainee?: QuestionAnswer | null;
  reviewer?: QuestionAnswer | null;
}

export interface QuestionAnswer {
  id: number;
  /** A text, the key of an option or several, or the address of a file. */
  answer?: string | number | number[] | null;
  filename?: string | null;
  note?: string | null;
}

/** What the employee wants to do next. */
export interface ActionPlanField {
  id: number;
  title: string;
  description?: string | null;
  placeholder?: string;
  traineeAnswer?: string | null;
  reviewerAnswer?: string | null;
  traineeCanAnswer: boolean;
}

export interface AnswerChange {
  /** Of the question. */
  id: number;
  /** Several options as "[3,7]". */
  answer?: string | number | null;
  note?: string | null;
}

export interface ActionPlanChange {
  /** Of the field. */
  id: number;
  traineeAnswer?: string | null;
  traineeCanAnswer?: boolean;
}
