/** The questions that are asked together. Texts other than titles are markup. */
export interface SurveyBlock {
  id: number;
  title?: string | null;
  introduction?: string | null;
  description?: string | null;
  /** Promises that nobody learns who has answered. */
  anonymousMessage?: string | null;
  /** Whether the survey ends with this block. */
  finishTheSurvey?: boolean | null;
  hideTitle?: boolean | null;
  questions: SurveyQuestion[];
  /** Whom an evaluation is about. */
  employee?: SurveyEmployee;
  period?: SurveyPeriod;
}

export enum SurveyQuestionType {
  Text = 'type_open',
  /** Five faces. */
  Faces = 'type_close',
  /** One of the options, or several. */
  Options = 'type_close_custom',
  /** Five faces, each of which stands for the option at its place. */
  FacesForOptions = 'type_close_with_value',
  /** A score from 0 to 10. */
  Score = 'type_enps',
}

export interface SurveyQuestion {
  id: number;
  /** A `SurveyQuestionType`. Questions of others have no control. */
  questionType: string;
  title: string;
  description?: string | null;
  isRequired?: boolean | null;
  isMultiple?: boolean | null;
  /** 0 for no limit. */
  minChoices?: number | null;
  maxChoices?: number | null;
  numberOfAnswers?: number | null;
  image?: string | null;
  options: SurveyOption[];
  /** What the user has answered before. */
  answer?: SurveyAnswerContent;
}

export interface SurveyOption {
  key: number | string;
  label: string;
}

export interface SurveyEmployee {
  id: number;
  avatarUrl?: string | null;
  fullName: string;
  nameInitials?: string | null;
}

export interface SurveyPeriod {
  id: number;
  startDate: string;
  endDate: string;
}

/** A text, a score, the key of an option or several; null without an answer. */
export type SurveyAnswerContent = string | number | (string | number)[] | null;

/** In the service's own words, as it is sent. */
export interface SurveyAnswer {
  question_id: number;
  content: SurveyAnswerContent;
}

export interface SurveyBlockAnswers {
  push_answers: SurveyAnswer[];
}

/** Whether a block can be sent. Only then it has answers. */
export interface SurveyBlockValidity {
  valid: boolean;
  blockAnswers?: SurveyBlockAnswers;
}

/** What becomes of a block's answers. */
export interface SurveyBlockReply {
  /** Anything in here means that the block was refused. */
  errors: Record<string, unknown>;
  /** None, or 0, after the last block. */
  next_block_id?: number | null;
  /** The score of a knowledge check, after its last block. */
  total_questions?: number;
  total_correct?: number;
  /** "pass"; anything else is a failure. */
  result?: string;
}

/** The score of a knowledge check, as shown. */
export interface KnowledgeCheckResult {
  /** Such as "75%". */
  percentage: string;
  /** Such as "3/4". */
  correctAnswers: string;
  /** "pass"; anything else is a failure. */
  result?: string;
}
