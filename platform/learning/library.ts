import type { FastifyPluginAsync } from 'fastify';
import { newsItems, trainingSessions } from '../data/library.ts';
import { withFavourites } from './favourites.ts';

/** What everybody finds here. */
export const library: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/news', ({ user: { account } }) => ({
    results: withFavourites(newsItems, account.learning),
  }));

  server.get('/v2/lxp/training-session', () => trainingSessions);
  server.get('/v1/lxp/external-links', ({ user }) => ({
    results: user.account.learningOperator.links ?? [],
  }));
};
