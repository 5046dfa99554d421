import type { FastifyReply, FastifyRequest } from 'fastify';
import { singleSignOnHolder } from './single-sign-on/provider.ts';

/** Lets people through who are signed in, and only to operators of their own. */
export async function signedIn(request: FastifyRequest, reply: FastifyReply) {
  const { headers, params, world } = request;
  const authorization = headers.authorization ?? '';
  const user = world.tokens.holder(authorization) ?? (await singleSignOnHolder(authorization, world));
  if (!user) return reply.code(401).send({ detail: 'Sign in first.' });

  const operatorId = (params as { operatorId?: string }).operatorId ?? headers.operatorid;
  const operator = operatorId
    ? user.account.operators.find(({ platformId }) => String(platformId) === operatorId)
    : user.account.operator;
  if (!operator) return reply.code(403).send({ detail: `Operator ${operatorId} is not one of yours.` });
  Object.assign(request, { user, operator });
}

/** Refuses those whose operator doesn't use the product. */
export const withProduct =
  (product: 'learning' | 'engagement' | 'timeAndAttendance' | 'hasCompliance') =>
  async ({ operator: platformOperator, user }: FastifyRequest, reply: FastifyReply) => {
    const operator = product === 'learning' ? user.account.learningOperator : platformOperator;
    if (!operator[product]) return reply.code(403).send({ detail: `${operator.name} doesn't use this.` });
  };
