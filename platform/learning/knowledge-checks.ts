/*
 * Leads a person through a knowledge check block by block and scores it after the last one. Each
 * post keeps its answers in account.surveyAnswers and names the next block; the last one compares
 * all kept answers with the solution. A pass marks the required item as Complete. The final route
 * sends the whole check with the same kept answers.
 */
import type { FastifyPluginAsync } from 'fastify';
import { knowledgeChecks } from '../data/surveys.ts';
import { withFields } from '../input.ts';
import { blockReply, findBlock, keepAnswers, surveyReply, type Answer } from '../survey-blocks.ts';

/** The part of right answers that is enough. */
const PASS_MARK = 0.75;

interface BlockParams {
  checkId: string;
  id: string;
}

/**
 * Gives a list because findBlock takes one. An unknown id gives an empty list, which ends in a
 * 404.
 */
const findCheck = (id: string) => knowledgeChecks.filter((check) => String(check.id) === id);

export const knowledgeCheckRoutes: FastifyPluginAsync = async (server) => {
  server.get<{ Params: BlockParams }>(
    '/v1/lxp/knowledge-check/:checkId/blocks/:id',
    ({ params, user }, reply) => {
      const found = findBlock(findCheck(params.checkId), params.id);
      if (!found) return reply.code(404).send({ detail: 'No such block.' });
      // The last argument is true for the block that has none after it.
      return { block: blockReply(found.block, user.account.surveyAnswers, !found.next) };
    },
  );

  server.post<{ Params: BlockParams; Body: { push_answers: Answer[] } }>(
    '/v1/lxp/knowledge-check/:checkId/blocks/:id/answers',
    withFields({ push_answers: 'array' }),
    ({ body, params, user }, reply) => {
      const found = findBlock(findCheck(params.checkId), params.id);
      if (!found) return reply.code(404).send({ detail: 'No such block.' });
      const { learning, surveyAnswers } = user.account;
      // Must come before the scoring, which reads the answers back from surveyAnswers.
      const errors = keepAnswers(found.block, body.push_answers, surveyAnswers);
      if (Object.keys(errors).length) return { errors };
      // Nothing is scored until the last block has been answered without errors.
      if (found.next) return { errors, next_block_id: found.next.id };

      const { id, solution } = found.survey;
      // Covers every question of the check, so answers from earlier blocks count as well. A
      // question without an answer counts as wrong.
      const questions = Object.entries(solution);
      // The app sends a chosen option as text.
      const correct = questions.filter(
        ([question, option]) => String(surveyAnswers[question]) === String(option),
      );
      // Three right answers of four give exactly 0.75 and pass; two of three give about 0.67 and
      // fail.
      const hasPassed = correct.length / questions.length >= PASS_MARK;
      const item = learning.required.find((required) => required.id === id);
      // A later failed attempt does not take Complete back, since only a pass writes the status.
      if (item && hasPassed) item.status = 'Complete';
      return {
        errors,
        total_questions: questions.length,
        total_correct: correct.length,
        result: hasPassed ? 'pass' : 'fail',
      };
    },
  );

  server.get<{ Params: { id: string } }>('/v1/lxp/knowledge-checks/:id', ({ params, user }, reply) => {
    // The first and only match, or undefined for an unknown id.
    const [check] = findCheck(params.id);
    return check
      ? { block: surveyReply(check, user.account.surveyAnswers) }
      : reply.code(404).send({ detail: 'No such check.' });
  });
};
