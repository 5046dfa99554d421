/*
 * Gathers the engagement routes into one plugin behind two shared hooks. Fastify hands hooks down
 * to plugins registered inside the same scope, so these cover the settings route and the
 * registered plugins alike.
 */
import type { FastifyPluginAsync } from 'fastify';
import { signedIn, withProduct } from '../signed-in.ts';
import { chatPictures } from './chat-pictures.ts';
import { comments } from './comments.ts';
import { companies } from './companies.ts';
import { employees } from './employees.ts';
import { evaluating } from './evaluating.ts';
import { evaluationRoutes } from './evaluations.ts';
import { feed } from './feed.ts';
import { posts } from './posts.ts';
import { recognitions } from './recognitions.ts';
import { reviews } from './reviews.ts';
import { suggestions } from './suggestions.ts';
import { surveyRoutes } from './surveys.ts';

export const engagement: FastifyPluginAsync = async (server) => {
  // Hooks of one kind run in the order they are added, so signedIn goes before withProduct, and
  // both go before the schemas are checked.
  server.addHook('preValidation', signedIn);
  server.addHook('preValidation', withProduct('engagement'));

  server.get('/v1/eng/settings', ({ operator }) => operator.engagement);
  // Employees and companies name their routes relative to a prefix; plugins registered without
  // one, such as feed, write out the full path.
  await server.register(employees, { prefix: '/v1/eng/employees' });
  await server.register(companies, { prefix: '/v1/eng/companies' });
  await server.register(feed);
  await server.register(posts);
  await server.register(comments);
  await server.register(recognitions);
  await server.register(reviews);
  await server.register(chatPictures);
  await server.register(suggestions, { prefix: '/v1/eng/suggestions' });
  await server.register(surveyRoutes);
  await server.register(evaluationRoutes);
  await server.register(evaluating);
};
