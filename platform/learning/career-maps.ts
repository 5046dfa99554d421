import type { FastifyPluginAsync } from 'fastify';
import { jobRoles } from '../data/career-maps.ts';
import { exploreItemsFor } from './explore.ts';
import { withFavourites } from './favourites.ts';

/** Where the job can lead. */
export const careerMapRoutes: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/career-maps', ({ user: { account } }) => {
    const roles = withFavourites(jobRoles, account.learning);
    const toPlace = (id: number) => {
      const { name, favourite, has_vacancy, image_url } = roles.find((role) => role.id === id)!;
      return { id, name, favourite, has_vacancy, image_url };
    };
    const results = (account.learningOperator.careerMaps ?? []).map((map) => ({
      ...map,
      career_paths: map.career_paths.map((path) => ({
        ...path,
        path_items: path.path_items.map((item) => ({ ...item, job_role: toPlace(item.job_role) })),
      })),
    }));
    return { results };
  });

  server.get<{ Params: { id: string } }>('/v1/lxp/job-roles/:id', ({ params, user }, reply) => {
    const found = withFavourites(jobRoles, user.account.learning).find(({ id }) => String(id) === params.id);
    if (!found) return reply.code(404).send({ detail: 'There is no such job role.' });
    return { ...found, resource_type: undefined, tags: undefined };
  });

  server.get<{ Params: { id: string } }>('/v1/lxp/recommended-by-tags/:id', ({ params, user }) => {
    const { tags = [] } = jobRoles.find(({ id }) => String(id) === params.id) ?? {};
    return exploreItemsFor(user.account.learning).filter((item) =>
      item.tags.some((tag) => tags.includes(tag)),
    );
  });
};
