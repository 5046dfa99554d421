/*
 * Sends the links of the person's learning operator, or an empty list without any.
 */
import type { FastifyPluginAsync } from 'fastify';

/** What everybody finds here. */
export const library: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/external-links', ({ user }) => ({
    results: user.account.learningOperator.links ?? [],
  }));
};
