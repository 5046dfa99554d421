import type { FastifyReply, FastifyRequest } from 'fastify';
import { singleSignOnHolder } from './single-sign-on/provider.ts';

/** Lets only requests with a valid token through, and notes whose it is. */
export async function signedIn(request: FastifyRequest, reply: FastifyReply) {
  const { headers, world } = request;
  const authorization = headers.authorization ?? '';
  const user = world.tokens.holder(authorization) ?? (await singleSignOnHolder(authorization, world));
  if (!user) return reply.code(401).send({ detail: 'Sign in first.' });
  request.user = user;
}
