/*
 * Puts the learning routes together and decides who may reach them. Fastify scopes do the work: a
 * hook counts for its own scope and those inside it, but not outside. The outer scope asks for a
 * signed-in person, the inner one also for the learning product, and the route that links a
 * pending account stands outside both.
 */
import type { FastifyPluginAsync } from 'fastify';
import { isUser } from '../data/people.ts';
import { withFields } from '../input.ts';
import { signedIn, withProduct } from '../signed-in.ts';
import { assignments } from './assignments.ts';
import { careerMapRoutes } from './career-maps.ts';
import { collectionRoutes } from './collections.ts';
import { competences } from './competences.ts';
import { configuration } from './configuration.ts';
import { explore } from './explore.ts';
import { externalTraining } from './external-training.ts';
import { favourites } from './favourites.ts';
import { goals } from './goals.ts';
import { knowledgeCheckRoutes } from './knowledge-checks.ts';
import { leaderboards } from './leaderboards.ts';
import { learner } from './learner.ts';
import { library } from './library.ts';
import { modules } from './modules.ts';
import { news } from './news.ts';
import { noticeboard } from './notices.ts';
import { operators } from './operators.ts';
import { questionnaires } from './questionnaires.ts';
import { recipeCards } from './recipes.ts';
import { trainingSessions } from './training-sessions.ts';

export const learning: FastifyPluginAsync = async (server) => {
  await server.register(async (own) => {
    // A nested scope takes over the hooks that its parent has when it is created, so this must
    // come before the registrations below.
    own.addHook('preValidation', signedIn);
    // These three need a signed-in person but not the learning product, so they stay outside the
    // inner scope.
    await own.register(configuration);
    await own.register(learner);
    await own.register(operators);
    await own.register(async (content) => {
      // Runs after signedIn, since hooks of an outer scope come first.
      content.addHook('preValidation', withProduct('learning'));
      await content.register(assignments);
      await content.register(modules);
      await content.register(competences);
      await content.register(goals);
      await content.register(questionnaires);
      await content.register(careerMapRoutes);
      await content.register(explore);
      await content.register(collectionRoutes);
      await content.register(trainingSessions);
      await content.register(externalTraining);
      await content.register(library);
      await content.register(noticeboard);
      await content.register(recipeCards);
      await content.register(knowledgeCheckRoutes);
      await content.register(leaderboards);
      // News and favourites name their routes relative to a prefix, such as "/" and "/:id".
      // Without the prefix they would end up at the root.
      await content.register(news, { prefix: '/v1/lxp/news' });
      await content.register(favourites, { prefix: '/v1/lxp/favourites' });
    });
  });

  // The link that a person with a pending account gets by mail holds "<operator>-<person>", such as "13-1203".
  server.post<{ Body: { hash: string } }>(
    '/auth/1/link-user-to-learner',
    withFields({ hash: 'string' }),
    ({ body, world }, reply) => {
      // Nobody is signed in here, so the person is found by building the hash of each pending link
      // and comparing it as a whole.
      for (const { id, account } of world.data.people.filter(isUser)) {
        const operator = account.pendingOperators.find(
          ({ learningId }) => `${learningId}-${id}` === body.hash,
        );
        if (!operator) continue;
        // The link works once: with its operator gone from the pending ones, a second request
        // matches nothing and gets 400.
        account.pendingOperators = account.pendingOperators.filter((pending) => pending !== operator);
        return {};
      }
      return reply.code(400).send({ detail: 'This link is not valid.' });
    },
  );
};
