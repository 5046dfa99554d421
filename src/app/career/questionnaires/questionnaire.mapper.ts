import { Injectable, inject } from '@angular/core';
import { FileReply, I18nService, Mapper, readDay, toFileLink } from '@app/core';
import {
  ActionPlanField,
  QuestionAnswers,
  QuestionType,
  Questionnaire,
  QuestionnaireCategory,
  QuestionnaireQuestion,
  QuestionnaireType,
} from './questionnaire.models';

/** What the service tells of appraisals and of workbooks alike. */
interface QuestionnaireReply {
  id: number;
  title: string;
  description?: string | null;
  resource_type: QuestionnaireType;
  guidance_document?: FileReply | null;
  categories: CategoryReply[];
  uncategorised_questions?: QuestionReply[] | null;
  action_plan_fields?: ActionPlanFieldReply[] | null;
  completed_date?: string | null;
  trainee_signoff?: boolean | null;
  trainee_signoff_required?: boolean | null;
  reviewer_signoff?: boolean;
  reviewer_signoff_required?: boolean;
  full_signoff?: boolean;
  reviewer_notes?: string | null;
  trainee_can_see_comments?: boolean;
}

export interface AppraisalReply extends QuestionnaireReply {
  action_plan_label?: string | null;
  goal_document_id?: number | null;
  average_learner_rating?: number | null;
  average_reviewer_rating?: number | null;
  reviewer_rating_calculation?: boolean;
}

export interface WorkbookReply extends QuestionnaireReply {
  reviewer?: unknown;
  request_a_review?: boolean | null;
}

interface CategoryReply {
  id: number;
  title: string;
  description?: string | null;
  enabled: boolean;
  questions: QuestionReply[];
}

interface QuestionReply {
  id: number;
  title: string;
  description?: string | null;
  field_type: QuestionType;
  placeholder?: string | null;
  options: { id: number; text: string }[];
  answers?: QuestionAnswers | null;
  trainee_can_answer: boolean;
  required_for_trainee: boolean;
  additional_text_field: boolean;
  additional_text_placeholder?: string | null;
  file?: FileReply | null;
}

interface ActionPlanFieldReply {
  id: number;
  title: string;
  description?: string | null;
  placeholder?: string | null;
  trainee_answer?: string | null;
  reviewer_answer?: string | null;
  trainee_can_answer: boolean;
}

@Injectable({ providedIn: 'root' })
export class AppraisalQuestionnaireMapper implements Mapper<AppraisalReply, Questionnaire> {
  private readonly i18n = inject(I18nService);

  map(reply: AppraisalReply): Questionnaire {
    return {
      ...toQuestionnaire(reply, this.i18n),
      actionPlanLabel: reply.action_plan_label || undefined,
      goalDocumentId: reply.goal_document_id,
      averageLearnerRating: reply.average_learner_rating,
      averageReviewerRating: reply.average_reviewer_rating,
      reviewerRatingCalculation: reply.reviewer_rating_calculation,
    };
  }
}

@Injectable({ providedIn: 'root' })
export class WorkbookQuestionnaireMapper implements Mapper<WorkbookReply, Questionnaire> {
  private readonly i18n = inject(I18nService);

  map(reply: WorkbookReply): Questionnaire {
    return {
      ...toQuestionnaire(reply, this.i18n),
      reviewer: reply.reviewer,
      requestReview: !!reply.request_a_review,
    };
  }
}

function toQuestionnaire(reply: QuestionnaireReply, i18n: I18nService): Questionnaire {
  const isClosed = !!reply.trainee_signoff || !!reply.completed_date;
  const toQuestions = (questions: QuestionReply[]) =>
    questions.map((question) => toQuestion(question, isClosed));
  const categories: QuestionnaireCategory[] = reply.categories
    .filter(({ enabled }) => enabled)
    .map((category) => ({ ...category, questions: toQuestions(category.questions) }));
  if (reply.uncategorised_questions?.length) {
    categories.push({
      id: -1,
      title: i18n.translate('questionnaire.uncategorized-questions'),
      enabled: true,
      questions: toQuestions(reply.uncategorised_questions),
    });
  }
  return {
    id: reply.id,
    title: reply.title,
    description: reply.description,
    resourceType: reply.resource_type,
    guidanceDocument: toDocument(reply.guidance_document),
    categories,
    actionPlanFields: reply.action_plan_fields?.map(toActionPlanField),
    completedDate: readDay(reply.completed_date),
    traineeSignoff: !!reply.trainee_signoff,
    traineeSignoffRequired: !!reply.trainee_signoff_required,
    reviewerSignoff: reply.reviewer_signoff,
    reviewerSignoffRequired: reply.reviewer_signoff_required,
    fullSignoff: reply.full_signoff,
    reviewerNotes: reply.reviewer_notes,
    traineeCanSeeComments: reply.trainee_can_see_comments,
  };
}

/** The service sends an empty record where there is no document. */
const toDocument = (reply: FileReply | null | undefined) =>
  reply && Object.keys(reply).length ? toFileLink(reply) : undefined;

const toQuestion = (question: QuestionReply, disabled: boolean): QuestionnaireQuestion => ({
  id: question.id,
  title: question.title,
  description: question.description,
  fieldType: question.field_type,
  placeholder: question.placeholder || undefined,
  options: question.options.map(({ id, text }) => ({ key: id, label: text })),
  answers: question.answers ?? {},
  disabled,
  traineeCanAnswer: question.trainee_can_answer,
  requiredForTrainee: question.required_for_trainee,
  additionalTextField: question.additional_text_field,
  additionalTextPlaceholder: question.additional_text_placeholder,
  file: question.file?.file_name && question.file.file_url ? toFileLink(question.file) : undefined,
});

const toActionPlanField = (field: ActionPlanFieldReply): ActionPlanField => ({
  id: field.id,
  title: field.title,
  description: field.description,
  placeholder: field.placeholder || undefined,
  traineeAnswer: field.trainee_answer,
  reviewerAnswer: field.reviewer_answer,
  traineeCanAnswer: field.trainee_can_answer,
});
