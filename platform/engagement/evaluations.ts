/*
 * Shows evaluations to those who have a part in them, scores them in percent, and lets the manager
 * add notes or validate. One table of tests decides what belongs to whom, and serves both the
 * lists and the access to a single evaluation. Scores are worked out from the answers for each
 * reply, per block, per evaluation and averaged over several. Validating turns the state from to
 * review into sent, which moves the evaluation to other lists.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { evaluationForms, evaluationPeriods, type Evaluation } from '../data/evaluations.ts';
import type { Block, Question } from '../data/surveys.ts';
import { withFields, withNumbers } from '../input.ts';
import { pageOf } from '../lists.ts';
import { surveyReply } from '../survey-blocks.ts';
import { employeeReply, personReply } from './employee-replies.ts';

export interface EvaluationRequest {
  Params: { id: string };
}

export interface ListRequest {
  Querystring: { page?: string; type?: string };
}

/** In percent. */
const PASS_MARK = 60;

export const NO_SUCH_EVALUATION = { detail: 'No such evaluation.' };

/** What belongs to each list of a person. */
const LISTS: Record<string, (evaluation: Evaluation, person: number) => boolean> = {
  // The employee passes no test of this table as such until the state is sent, so an evaluation
  // under review stays hidden from them.
  received: ({ employee, state }, person) => employee === person && state === 'sent',
  given: ({ evaluator, state }, person) => evaluator === person && state === 'sent',
  not_validated: ({ evaluator, state }, person) => evaluator === person && state === 'to review',
  to_review: ({ manager, state }, person) => manager === person && state === 'to review',
  validated: ({ manager, state }, person) => manager === person && state === 'sent',
};

/**
 * The ! hides a possible undefined from the type checker, so callers with an id from a request
 * still have to test the result.
 */
export const findForm = (id: number) => evaluationForms.find((form) => form.id === id)!;
export const findPeriod = (id: number) => evaluationPeriods.find((period) => period.id === id)!;

const average = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/**
 * The mark itself is a pass: 60 passes and 59.9 fails.
 */
const toResult = (score: number) => ({ score, result: score < PASS_MARK ? 'fail' : 'pass' });

/** In percent: the last option of a question is worth 100. The app sends a chosen option as a number or as text. */
function rate(questions: Question[], answers: Evaluation['answers']): number {
  // Questions without options have nothing to score, so they are left out and don't pull the
  // average down.
  const rated = questions.filter(({ options }) => options.length);
  return average(
    rated.map(({ id, options }) => {
      const place = options.findIndex((option) => String(option.id) === String(answers[id]));
      // With five options, the third has place 2 and is worth 2 / 4 * 100 = 50. A question without
      // a matching answer has place -1, which is raised to 0 and so counts like the first option.
      return (Math.max(place, 0) / (options.length - 1)) * 100;
    }),
  );
}

/**
 * Every question with options weighs the same, whatever its block, so the total can differ from
 * the mean of the block scores. One question at 100 in one block and three at 0 in another give
 * 25, not 50.
 */
const rateAll = ({ answers, form }: Evaluation) =>
  rate(
    findForm(form).blocks.flatMap(({ questions }) => questions),
    answers,
  );

/**
 * Takes null because an evaluation may have no manager; the result is then undefined.
 */
export const findPerson = ({ world }: FastifyRequest, id: number | null) =>
  world.data.people.find((person) => person.id === id);

function evaluationReply(evaluation: Evaluation, request: FastifyRequest) {
  const { answers, notes, state } = evaluation;
  const { blocks, name } = findForm(evaluation.form);
  // The names and the ids must stay in the same order. Somebody who isn't found stays undefined,
  // and JSON leaves that field out of the reply.
  const [employee, evaluator, manager] = [evaluation.employee, evaluation.evaluator, evaluation.manager]
    .map((id) => findPerson(request, id))
    .map((person) => person && personReply(person));
  const rateBlock = ({ questions, title }: Block) => ({ title, ...toResult(rate(questions, answers)) });
  // Notes don't store who wrote them. They are shown as the manager's, since findToReview lets
  // nobody else add one.
  return {
    id: evaluation.id,
    name,
    period: findPeriod(evaluation.period),
    employee,
    evaluator,
    manager,
    ...toResult(rateAll(evaluation)),
    blocks: blocks.map(rateBlock),
    can_edit: state !== 'sent',
    first_block_id: blocks[0].id,
    notes: notes.map((note) => ({ ...note, employee: manager })),
  };
}

/**
 * Passing any one test of the table gives access. A begun evaluation passes none, so even its
 * writer can't fetch it here.
 */
const findOwn = ({ params, user, world }: FastifyRequest<EvaluationRequest>) =>
  world.data.evaluations.find(
    (evaluation) =>
      String(evaluation.id) === params.id &&
      Object.values(LISTS).some((isListed) => isListed(evaluation, user.id)),
  );

/**
 * Stricter than findOwn: the user must be the manager and the state still to review. Once
 * validated, an evaluation takes no more notes and no second validation.
 */
const findToReview = (request: FastifyRequest<EvaluationRequest>) => {
  const evaluation = findOwn(request);
  return evaluation && LISTS.to_review(evaluation, request.user.id) ? evaluation : undefined;
};

/** What colleagues think of one another's work. Everybody sees only those that they have a part in. */
export const evaluationRoutes: FastifyPluginAsync = async (server) => {
  server.get<ListRequest>('/v1/eng/evaluations/overview', withNumbers('page'), ({ query, user, world }) => {
    const received = world.data.evaluations.filter((evaluation) => LISTS.received(evaluation, user.id));
    // Gives one result for each period and form that has evaluations. Empty groups are left out,
    // so average has something to divide by. Two evaluations at 50 and 80 give 65, a pass.
    const results = evaluationPeriods.flatMap((period) =>
      evaluationForms.flatMap(({ id: form, name }) => {
        const group = received.filter((one) => one.form === form && one.period === period.id);
        return group.length ? [{ id: form, name, period, ...toResult(average(group.map(rateAll))) }] : [];
      }),
    );
    const { items, pagination } = pageOf(results, query);
    return { evaluations: items, pagination };
  });

  server.get<ListRequest>('/v1/eng/evaluations', withNumbers('page'), (request, reply) => {
    const { query, user, world } = request;
    // The keys of the table are the values that type accepts. A new entry there also widens what
    // findOwn lets through.
    const isListed = LISTS[query.type ?? ''];
    if (!isListed) return reply.code(400).send({ detail: 'No such list.' });
    const listed = world.data.evaluations.filter((evaluation) => isListed(evaluation, user.id));
    const { items, pagination } = pageOf(listed, query);
    return { evaluations: items.map((evaluation) => evaluationReply(evaluation, request)), pagination };
  });

  server.get<EvaluationRequest>('/v1/eng/evaluations/:id', (request, reply) => {
    const evaluation = findOwn(request);
    return evaluation ? evaluationReply(evaluation, request) : reply.code(404).send(NO_SUCH_EVALUATION);
  });

  server.get<EvaluationRequest>('/v1/eng/evaluations/:id/answers', (request, reply) => {
    const evaluation = findOwn(request);
    if (!evaluation) return reply.code(404).send(NO_SUCH_EVALUATION);
    return {
      block: surveyReply(findForm(evaluation.form), evaluation.answers),
      employee: employeeReply(findPerson(request, evaluation.employee)!),
      period: findPeriod(evaluation.period),
    };
  });

  server.post<EvaluationRequest & { Body: { message: string } }>(
    '/v1/eng/evaluations/:id/notes',
    withFields({ message: 'string' }),
    (request, reply) => {
      const evaluation = findToReview(request);
      if (!evaluation) return reply.code(403).send({ detail: 'Not for you to review.' });
      const { message } = request.body;
      // A note leaves the state alone, so the manager can add several before validating.
      evaluation.notes.push({ created_at: new Date().toISOString(), message });
      return reply.code(204).send();
    },
  );

  server.post<EvaluationRequest>('/v1/eng/evaluations/:id/validate', (request, reply) => {
    const evaluation = findToReview(request);
    if (!evaluation) return reply.code(403).send({ detail: 'Not for you to review.' });
    // This takes it out of to_review and not_validated and into validated and given, and the
    // employee now finds it under received.
    evaluation.state = 'sent';
    return reply.code(204).send();
  });
};
