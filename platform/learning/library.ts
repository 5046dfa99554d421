import type { FastifyPluginAsync } from 'fastify';
import { trainingSessions } from '../data/library.ts';

/** What everybody finds here. */
export const library: FastifyPluginAsync = async (server) => {
  server.get('/v2/lxp/training-session', () => trainingSessions);
  server.get('/v1/lxp/external-links', ({ user }) => ({
    results: user.account.learningOperator.links ?? [],
  }));
};
