import type { FastifyPluginAsync } from 'fastify';
import { exploreItems, newsItems, trainingSessions } from '../data/library.ts';
import { withFavourites } from './favourites.ts';

/** What everybody finds here. */
export const library: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/explore', ({ user: { account } }) =>
    withFavourites(exploreItems, account.learning).map((item) => {
      const launched = account.learning.launched.includes(item.id);
      return { ...item, launched, status: launched ? 'Complete' : 'Unread' };
    }),
  );

  server.get('/v1/lxp/news', ({ user: { account } }) => ({
    results: withFavourites(newsItems, account.learning),
  }));

  server.get('/v2/lxp/training-session', () => trainingSessions);
  server.get('/v1/lxp/external-links', ({ user }) => ({
    results: user.account.learningOperator.links ?? [],
  }));
};
