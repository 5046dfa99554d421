import type { FastifyPluginAsync } from 'fastify';
import type { User } from '../data/people.ts';
import { answerNumber, forms, statusOf, type Question, type Questionnaire } from '../data/questionnaires.ts';
import { keepUpload } from '../documents/documents.ts';
import { withFields } from '../input.ts';
import type { World } from '../world.ts';
import { assignedItem } from './item-details.ts';

interface Changes {
  trainee_signoff: boolean;
  request_a_review?: boolean;
  answers: { question: number; answer: string; additional_notes?: string }[];
  action_plans: { question: number; answer: string }[];
}

interface FileAnswer {
  question: string;
  file?: File;
  additional_notes?: string;
}

const refusal = (statusCode: number, detail: string) => Object.assign(new Error(detail), { statusCode });

const questionsOf = ({ categories, uncategorised_questions = [] }: Questionnaire) => [
  ...categories.filter(({ enabled }) => enabled).flatMap(({ questions }) => questions),
  ...uncategorised_questions,
];

const isClosed = ({ completed_date, trainee_signoff }: Questionnaire) => !!completed_date || trainee_signoff;

const hasAnswer = ({ answers }: Question, id: number) => answers.trainee?.id === id;

/** A choice arrives as text, several as "[3,7]". */
function readAnswer(answer: string, { field_type }: Question) {
  if (field_type === 'text' || !answer) return answer;
  return JSON.parse(answer) as number | number[];
}

function averageRating(item: Questionnaire, who: 'reviewer' | 'trainee'): number {
  const ratings = questionsOf(item)
    .filter(({ answers, field_type }) => field_type === 'rating' && answers[who]?.answer)
    .map(({ answers, options }) => options.findIndex(({ id }) => id === answers[who]!.answer) + 1);
  const sum = ratings.reduce((total, rating) => total + rating, 0);
  return ratings.length && Math.round((sum / ratings.length) * 10) / 10;
}

function itemReply(item: Questionnaire) {
  const { id, resource_type, title, description, guidance_document = {}, completed_date, reviewer } = item;
  const { categories, uncategorised_questions, action_plan_fields } = item;
  const { trainee_signoff, trainee_signoff_required } = item;
  return {
    id,
    resource_type,
    title,
    description,
    guidance_document,
    categories,
    uncategorised_questions,
    action_plan_fields,
    completed_date,
    trainee_signoff,
    trainee_signoff_required,
    reviewer_signoff: !!completed_date,
    reviewer_signoff_required: !!reviewer,
    full_signoff: !!completed_date,
    reviewer_notes: '',
    trainee_can_see_comments: true,
    ...(resource_type === 'workbook'
      ? { reviewer, request_a_review: !!item.request_a_review }
      : {
          action_plan_label: item.action_plan_label,
          goal_document_id: item.goal_document_id,
          average_learner_rating: averageRating(item, 'trainee'),
          average_reviewer_rating: averageRating(item, 'reviewer'),
          reviewer_rating_calculation: !!item.reviewer_rating_calculation,
        }),
  };
}

function listedReply(item: Questionnaire) {
  const { id, title, reviewer, due_date, completed_date, time, image_url } = item;
  const status = statusOf(item);
  return {
    id,
    title,
    reviewer,
    due_date,
    completed_date,
    time,
    image_url,
    status: { label: status, value: status.toUpperCase() },
  };
}

function change(item: Questionnaire, { answers, action_plans, ...flags }: Changes): void {
  if (answers.length && isClosed(item)) throw refusal(400, 'This has been handed in.');
  for (const { question: id, answer, additional_notes } of answers) {
    const question = questionsOf(item).find((other) => other.id === id);
    if (!question?.trainee_can_answer) throw refusal(400, 'This question is not for you.');
    const value = readAnswer(answer, question);
    question.answers.trainee = { id: answerNumber(id), answer: value, note: additional_notes };
  }
  for (const { question, answer } of action_plans) {
    const field = item.action_plan_fields?.find(({ id }) => id === question);
    if (field) field.trainee_answer = answer;
  }
  item.trainee_signoff ||= flags.trainee_signoff;
  item.request_a_review ||= flags.request_a_review;
}

function keepFile(question: Question, { additional_notes: note, file }: FileAnswer, world: World): void {
  const stored = file && keepUpload(file, world);
  question.answers.trainee = {
    id: answerNumber(question.id),
    answer: stored?.url ?? question.answers.trainee?.answer ?? '',
    filename: stored?.filename ?? question.answers.trainee?.filename,
    note,
  };
}

/** Appraisals and workbooks have the same requests, at addresses of their own. */
const routesFor =
  (type: Questionnaire['resource_type']): FastifyPluginAsync =>
  async (server) => {
    const ownItems = ({ account }: User) =>
      account.learning.questionnaires.filter(({ resource_type }) => resource_type === type);

    /** The item that the address names. */
    function findItem(id: string, user: User): Questionnaire {
      const item = ownItems(user).find((own) => String(own.id) === id);
      if (!item) throw refusal(404, `There is no such ${type}.`);
      if (item.isWithheld) throw refusal(403, `This ${type} is not for you.`);
      return item;
    }

    /** A question that takes a file, while it does. */
    function findFileQuestion(user: User, isMeant: (question: Question) => boolean): Question {
      const question = ownItems(user)
        .filter((item) => !isClosed(item))
        .flatMap(questionsOf)
        .find((other) => other.field_type === 'file' && isMeant(other));
      if (!question) throw refusal(404, 'There is no such question.');
      return question;
    }

    server.get(`/v1/lxp/${type}s`, ({ user }) => ownItems(user).map(listedReply));

    server.get<{ Params: { id: string } }>(`/v1/lxp/${type}s/:id`, ({ params, user }) =>
      itemReply(findItem(params.id, user)),
    );

    server.patch<{ Params: { id: string }; Body: Changes }>(
      `/v1/lxp/${type}s/:id`,
      withFields({ trainee_signoff: 'boolean', answers: 'array', action_plans: 'array' }),
      ({ body, params, user }) => {
        const item = findItem(params.id, user);
        change(item, body);
        const listed = assignedItem(user.account.learning, type, params.id);
        if (listed) listed.status = statusOf(item);
        return itemReply(item);
      },
    );

    server.post<{ Params: { id: string }; Body: { trainee_answer: number } }>(
      `/v1/lxp/${type}s/:id/delete_file`,
      withFields({ trainee_answer: 'number' }),
      ({ body, params, user }) => {
        const { answers } = findFileQuestion(user, (question) => hasAnswer(question, body.trainee_answer));
        answers.trainee = { ...answers.trainee!, answer: '', filename: undefined };
        return itemReply(findItem(params.id, user));
      },
    );

    server.post<{ Body: FileAnswer }>(
      `/v1/lxp/trainee-${type}-value`,
      withFields({ question: 'string' }),
      ({ body, user, world }, reply) => {
        const question = findFileQuestion(user, ({ id }) => String(id) === body.question);
        if (question.answers.trainee) throw refusal(409, 'This question has an answer already.');
        keepFile(question, body, world);
        return reply.code(201).send();
      },
    );

    server.put<{ Params: { answer: string }; Body: FileAnswer }>(
      `/v1/lxp/trainee-${type}-value/:answer`,
      withFields({ question: 'string' }),
      ({ body, params, user, world }, reply) => {
        keepFile(
          findFileQuestion(user, (question) => hasAnswer(question, Number(params.answer))),
          body,
          world,
        );
        return reply.send();
      },
    );

    server.get<{ Params: { id: string } }>(`/v1/lxp/dynamic-form/:id/${type}_preview`, ({ params }) => {
      const form = forms.find(({ id, resource_type }) => resource_type === type && String(id) === params.id);
      if (!form) throw refusal(404, 'There is no such form.');
      return itemReply(form);
    });
  };

export const questionnaires: FastifyPluginAsync = async (server) => {
  await server.register(routesFor('appraisal'));
  await server.register(routesFor('workbook'));
};
