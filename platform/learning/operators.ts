import type { FastifyPluginAsync } from 'fastify';
import type { Operator } from '../data/operators.ts';
import type { Account } from '../data/people.ts';
import { withFields } from '../input.ts';

/** "#C8102E" as red, green and blue. */
export const toChannels = (colour: string) =>
  [1, 3, 5].map((start) => parseInt(colour.slice(start, start + 2), 16));

function operatorReply(operator: Operator, { learningOperator, pendingOperators }: Account) {
  const { learningId, platformId, name, icon, colour } = operator;
  return {
    id: learningId,
    title: name,
    image_url: icon ?? null,
    // The platform itself sends this as a number.
    os_id: platformId ? String(platformId) : null,
    is_pending: pendingOperators.includes(operator),
    default: operator === learningOperator,
    ...(colour && { primary_orvel_pavo_color: colour, primary_orvel_pavo_color_rgb: toChannels(colour) }),
  };
}

/** The operators where a person learns. The active one is kept apart from the platform's. */
export const operators: FastifyPluginAsync = async (server) => {
  const activate = (account: Account, isMeant: (operator: Operator) => boolean) => {
    const operator = account.operators.find((candidate) => candidate.learningId && isMeant(candidate));
    if (!operator || account.pendingOperators.includes(operator)) return undefined;
    account.learningOperator = operator;
    return operatorReply(operator, account);
  };
  const refusal = { detail: 'There is no open learning account at this operator.' };

  server.get('/v1/lxp/operators', ({ user: { account } }) =>
    account.operators
      .filter(({ learningId }) => learningId)
      .map((operator) => operatorReply(operator, account)),
  );

  server.put<{ Params: { id: string }; Body: { default: boolean } }>(
    '/v1/lxp/operators/:id',
    withFields({ default: 'boolean' }),
    ({ params, user }, reply) =>
      activate(user.account, ({ learningId }) => String(learningId) === params.id) ??
      reply.code(404).send(refusal),
  );

  server.put<{ Body: { default: string; os_id: string } }>(
    '/v1/lxp/operators/update-os-id',
    withFields({ default: 'string', os_id: 'string' }),
    ({ body, user }, reply) =>
      activate(user.account, ({ platformId }) => String(platformId) === body.os_id) ??
      reply.code(404).send(refusal),
  );
};
