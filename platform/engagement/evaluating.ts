/*
 * Lets the user write an evaluation step by step: choose a form, a colleague and a period, then
 * fetch and answer one block after another. The first answers sent create the evaluation in the
 * world's data, and later requests find it again by form, evaluator, employee and period. Each
 * accepted block names the next one, until the last moves the evaluation on to its manager or
 * straight to sent.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { evaluationForms, evaluationPeriods, type Evaluation } from '../data/evaluations.ts';
import { fullName } from '../data/people.ts';
import { withFields, withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { blockReply, findBlock, keepAnswers, type Answer } from '../survey-blocks.ts';
import { employeeReply, personReply } from './employee-replies.ts';
import {
  NO_SUCH_EVALUATION,
  findForm,
  findPeriod,
  findPerson,
  type EvaluationRequest,
  type ListRequest,
} from './evaluations.ts';

/**
 * The id in the path is that of a block here; the query says whom and which period it is about.
 */
interface BlockRequest extends EvaluationRequest {
  Querystring: { employee_id: string; period_id: string };
}

const NO_SUCH_BLOCK = { detail: 'No such block.' };

/**
 * Makes a test for the one evaluation that the user and the query point to. These four parts act
 * as its key, since the client sends no evaluation id while writing.
 */
const isAbout =
  ({ query, user }: FastifyRequest<BlockRequest>, form: number) =>
  (evaluation: Evaluation) =>
    evaluation.form === form &&
    evaluation.evaluator === user.id &&
    String(evaluation.employee) === query.employee_id &&
    String(evaluation.period) === query.period_id;

/** How an evaluation is written: of whom, for which months, and then block by block. */
export const evaluating: FastifyPluginAsync = async (server) => {
  server.get<ListRequest>('/v1/eng/evaluations/available', withNumbers('page'), ({ query }) => {
    const { items, pagination } = pageOf(evaluationForms, query);
    return { evaluations: items.map(({ id, name }) => ({ id, name })), pagination };
  });

  server.get<EvaluationRequest & { Querystring: { page?: string; q?: string } }>(
    '/v1/eng/evaluations/:id/employees',
    withNumbers('page'),
    ({ params, query, user, world }, reply) => {
      const form = findForm(Number(params.id));
      if (!form) return reply.code(404).send(NO_SUCH_EVALUATION);
      // The user is left out here, in step with the answers route, which refuses an evaluation of
      // oneself.
      const colleagues = world.data.people.filter(
        (person) => person.id !== user.id && isFound(query.q, fullName(person)),
      );
      const { items, pagination } = pageOf(colleagues, query);
      const evaluation = { id: form.id, name: form.name };
      return { evaluation, employees: items.map(personReply), pagination };
    },
  );

  /** Those for which the user hasn't evaluated the colleague yet. */
  server.get<EvaluationRequest & { Querystring: { employee_id: string } }>(
    '/v1/eng/evaluations/:id/periods',
    withNumbers('employee_id'),
    ({ params, query, user, world }, reply) => {
      // Text that is no number becomes NaN, which equals no id, so it ends in the 404 as well.
      const form = findForm(Number(params.id));
      if (!form) return reply.code(404).send(NO_SUCH_EVALUATION);
      // A begun evaluation leaves its period open so that it can be finished, while one to review
      // or sent closes it. A sent evaluation of employee 5 for period 2 hides period 2 for that
      // employee and this form, but not for another form.
      const isOpen = ({ id }: { id: number }) =>
        !world.data.evaluations.some(
          ({ employee, evaluator, form: formId, period, state }) =>
            state !== 'begun' &&
            evaluator === user.id &&
            String(employee) === query.employee_id &&
            formId === form.id &&
            period === id,
        );
      return {
        evaluation: { id: form.id, name: form.name },
        periods: evaluationPeriods
          .filter(isOpen)
          .map((period) => ({ ...period, first_block_id: form.blocks[0].id })),
      };
    },
  );

  server.get<BlockRequest>(
    '/v1/eng/evaluation/blocks/:id',
    withNumbers('employee_id', 'period_id'),
    (request, reply) => {
      const { params, query, world } = request;
      const found = findBlock(evaluationForms, params.id);
      const employee = findPerson(request, Number(query.employee_id));
      const period = findPeriod(Number(query.period_id));
      if (!found || !employee || !period) return reply.code(404).send(NO_SUCH_BLOCK);
      // Reading stores nothing: before the first answers are sent, the block is built from an
      // empty object.
      const answers = world.data.evaluations.find(isAbout(request, found.survey.id))?.answers ?? {};
      const block = blockReply(found.block, answers, !found.next);
      return { block, employee: employeeReply(employee), period };
    },
  );

  // A route takes one options object, so the schemas for the query and for the body are spread
  // into a single one.
  server.post<BlockRequest & { Body: { answers: Answer[] } }>(
    '/v1/eng/evaluation/blocks/:id/answers',
    {
      schema: {
        ...withNumbers('employee_id', 'period_id').schema,
        ...withFields({ answers: 'array' }).schema,
      },
    },
    (request, reply) => {
      const { body, params, query, user, world } = request;
      const { evaluations } = world.data;
      const found = findBlock(evaluationForms, params.id);
      const employee = findPerson(request, Number(query.employee_id));
      const period = findPeriod(Number(query.period_id));
      if (!found || !employee || !period || employee.id === user.id)
        return reply.code(404).send(NO_SUCH_BLOCK);

      const { id: form, manager } = found.survey;
      // A manager counts only when there is one who is neither the writer nor the person written
      // about. With manager 7, evaluator 7 and employee 9, the evaluation is stored without a
      // manager and skips the review.
      const isReviewed = ![null, user.id, employee.id].includes(manager);
      let evaluation = evaluations.find(isAbout(request, form));
      if (!evaluation) {
        const id = Math.max(...evaluations.map((other) => other.id)) + 1;
        evaluation = {
          id,
          form,
          period: period.id,
          evaluator: user.id,
          employee: employee.id,
          manager: isReviewed ? manager : null,
          state: 'begun',
          answers: {},
          notes: [],
        };
        // Goes to the front, so lists that filter this array show it before the older ones.
        evaluations.unshift(evaluation);
      }
      // Without a manager the last block sends it, and whoever then says no can still change the answers.
      if (evaluation.state === 'sent' && evaluation.manager)
        return reply.code(403).send({ detail: 'It has been sent to your colleague.' });

      // Errors go out with the normal status, and an empty object means success, so callers have
      // to look at its keys.
      const errors = keepAnswers(found.block, body.answers, evaluation.answers);
      if (Object.keys(errors).length) return { errors };
      if (found.next) return { errors, next_block_id: found.next.id };
      // Reached only from a last block without errors. Sending that block again during the review
      // sets the same state once more.
      evaluation.state = evaluation.manager ? 'to review' : 'sent';
      return { errors };
    },
  );
};
