import type { FastifyPluginAsync } from 'fastify';
import { recognitionSurvey, surveys, type Survey } from '../data/surveys.ts';
import { withFields, withNumbers } from '../input.ts';
import { blockReply, findBlock, keepAnswers, type Answer } from '../survey-blocks.ts';

const PAGE_SIZE = 10;

/** Each kind of survey has addresses of its own, and its own name for the answers. */
const KINDS: { path: string; surveys: Survey[]; field: string; endsForGood: boolean }[] = [
  { path: '/v1/eng/push_survey', surveys, field: 'push_answers', endsForGood: true },
  // Comes again with each recognition.
  { path: '/v1/eng/recognition_survey', surveys: [recognitionSurvey], field: 'answers', endsForGood: false },
];

export const surveyRoutes: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: { page?: string; per_page?: string } }>(
    '/v1/eng/push_surveys',
    withNumbers('page', 'per_page'),
    ({ query, user: { account } }) => {
      const size = Number(query.per_page ?? PAGE_SIZE);
      const start = (Number(query.page ?? 1) - 1) * size;
      const open = surveys.filter(({ id }) => !account.answeredSurveys.includes(id));
      return {
        push_surveys: open
          .slice(start, start + size)
          .map(({ blocks, ...survey }) => ({ ...survey, first_block_id: blocks[0].id })),
        pagination: { total_count: open.length },
      };
    },
  );

  for (const { path, surveys, field, endsForGood } of KINDS) {
    server.get<{ Params: { id: string }; Querystring: Record<string, string> }>(
      `${path}/blocks/:id`,
      ({ params, query, user }, reply) => {
        const found = findBlock(surveys, params.id);
        if (!found) return reply.code(404).send({ detail: 'No such block.' });
        return { block: blockReply(found.block, user.account.surveyAnswers, !found.next, query) };
      },
    );

    server.post<{
      Params: { id: string };
      Querystring: Record<string, string>;
      Body: Record<string, Answer[]>;
    }>(
      `${path}/blocks/:id/answers`,
      withFields({ [field]: 'array' }),
      ({ body, params, query, user }, reply) => {
        const found = findBlock(surveys, params.id);
        if (!found) return reply.code(404).send({ detail: 'No such block.' });
        if (endsForGood && user.account.answeredSurveys.includes(found.survey.id))
          return reply.code(409).send({ detail: 'This survey has its answers.' });
        const errors = keepAnswers(found.block, body[field], user.account.surveyAnswers, query);
        const isAccepted = !Object.keys(errors).length;
        if (isAccepted && !found.next) user.account.answeredSurveys.push(found.survey.id);
        return { errors, next_block_id: isAccepted ? found.next?.id : undefined };
      },
    );
  }
};
