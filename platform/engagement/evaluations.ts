import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { evaluationForms, evaluationPeriods, type Evaluation } from '../data/evaluations.ts';
import { fullName } from '../data/people.ts';
import type { Block, Question } from '../data/surveys.ts';
import { withFields, withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { blockReply, findBlock, keepAnswers, surveyReply, type Answer } from '../survey-blocks.ts';
import { employeeReply, personReply } from './employee-replies.ts';

interface EvaluationRequest {
  Params: { id: string };
}

interface ListRequest {
  Querystring: { page?: string; type?: string };
}

interface BlockRequest extends EvaluationRequest {
  Querystring: { employee_id: string; period_id: string };
}

/** In percent. */
const PASS_MARK = 60;

const NO_SUCH_EVALUATION = { detail: 'No such evaluation.' };
const NO_SUCH_BLOCK = { detail: 'No such block.' };

/** What belongs to each list of a person. */
const LISTS: Record<string, (evaluation: Evaluation, person: number) => boolean> = {
  received: ({ employee, state }, person) => employee === person && state === 'sent',
  given: ({ evaluator, state }, person) => evaluator === person && state === 'sent',
  not_validated: ({ evaluator, state }, person) => evaluator === person && state === 'to review',
  to_review: ({ manager, state }, person) => manager === person && state === 'to review',
  validated: ({ manager, state }, person) => manager === person && state === 'sent',
};

const findForm = (id: number) => evaluationForms.find((form) => form.id === id)!;
const findPeriod = (id: number) => evaluationPeriods.find((period) => period.id === id)!;

const average = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

const toResult = (score: number) => ({ score, result: score < PASS_MARK ? 'fail' : 'pass' });

/** In percent: the last option of a question is worth 100. The app sends a chosen option as a number or as text. */
function rate(questions: Question[], answers: Evaluation['answers']): number {
  const rated = questions.filter(({ options }) => options.length);
  return average(
    rated.map(({ id, options }) => {
      const place = options.findIndex((option) => String(option.id) === String(answers[id]));
      return (Math.max(place, 0) / (options.length - 1)) * 100;
    }),
  );
}

const rateAll = ({ answers, form }: Evaluation) =>
  rate(
    findForm(form).blocks.flatMap(({ questions }) => questions),
    answers,
  );

/** What colleagues think of one another's work. Everybody sees only those that they have a part in. */
export const evaluationRoutes: FastifyPluginAsync = async (server) => {
  const findPerson = ({ world }: FastifyRequest, id: number | null) =>
    world.data.people.find((person) => person.id === id);

  function evaluationReply(evaluation: Evaluation, request: FastifyRequest) {
    const { answers, notes, state } = evaluation;
    const { blocks, name } = findForm(evaluation.form);
    const [employee, evaluator, manager] = [evaluation.employee, evaluation.evaluator, evaluation.manager]
      .map((id) => findPerson(request, id))
      .map((person) => person && personReply(person));
    const rateBlock = ({ questions, title }: Block) => ({ title, ...toResult(rate(questions, answers)) });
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

  const findOwn = ({ params, user, world }: FastifyRequest<EvaluationRequest>) =>
    world.data.evaluations.find(
      (evaluation) =>
        String(evaluation.id) === params.id &&
        Object.values(LISTS).some((isListed) => isListed(evaluation, user.id)),
    );

  const findToReview = (request: FastifyRequest<EvaluationRequest>) => {
    const evaluation = findOwn(request);
    return evaluation && LISTS.to_review(evaluation, request.user.id) ? evaluation : undefined;
  };

  server.get<ListRequest>('/v1/eng/evaluations/overview', withNumbers('page'), ({ query, user, world }) => {
    const received = world.data.evaluations.filter((evaluation) => LISTS.received(evaluation, user.id));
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
    const isListed = LISTS[query.type ?? ''];
    if (!isListed) return reply.code(400).send({ detail: 'No such list.' });
    const listed = world.data.evaluations.filter((evaluation) => isListed(evaluation, user.id));
    const { items, pagination } = pageOf(listed, query);
    return { evaluations: items.map((evaluation) => evaluationReply(evaluation, request)), pagination };
  });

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
      const form = findForm(Number(params.id));
      if (!form) return reply.code(404).send(NO_SUCH_EVALUATION);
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
      evaluation.notes.push({ created_at: new Date().toISOString(), message });
      return reply.code(204).send();
    },
  );

  server.post<EvaluationRequest>('/v1/eng/evaluations/:id/validate', (request, reply) => {
    const evaluation = findToReview(request);
    if (!evaluation) return reply.code(403).send({ detail: 'Not for you to review.' });
    evaluation.state = 'sent';
    return reply.code(204).send();
  });

  const isAbout =
    ({ query, user }: FastifyRequest<BlockRequest>, form: number) =>
    (evaluation: Evaluation) =>
      evaluation.form === form &&
      evaluation.evaluator === user.id &&
      String(evaluation.employee) === query.employee_id &&
      String(evaluation.period) === query.period_id;

  server.get<BlockRequest>(
    '/v1/eng/evaluation/blocks/:id',
    withNumbers('employee_id', 'period_id'),
    (request, reply) => {
      const { params, query, world } = request;
      const found = findBlock(evaluationForms, params.id);
      const employee = findPerson(request, Number(query.employee_id));
      const period = findPeriod(Number(query.period_id));
      if (!found || !employee || !period) return reply.code(404).send(NO_SUCH_BLOCK);
      const answers = world.data.evaluations.find(isAbout(request, found.survey.id))?.answers ?? {};
      const block = blockReply(found.block, answers, !found.next);
      return { block, employee: employeeReply(employee), period };
    },
  );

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
        evaluations.unshift(evaluation);
      }
      // Without a manager the last block sends it, and whoever then says no can still change the answers.
      if (evaluation.state === 'sent' && evaluation.manager)
        return reply.code(403).send({ detail: 'It has been sent to your colleague.' });

      const errors = keepAnswers(found.block, body.answers, evaluation.answers);
      if (Object.keys(errors).length) return { errors };
      if (found.next) return { errors, next_block_id: found.next.id };
      evaluation.state = evaluation.manager ? 'to review' : 'sent';
      return { errors };
    },
  );
};
