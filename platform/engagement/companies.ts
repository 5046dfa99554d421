/*
 * Serves the houses under the name of companies: a searchable list, one by id, and the people who
 * belong to one. The houses are a constant, while the people come from the world of the request,
 * so head counts are worked out anew for every reply. Lists are filtered first and cut into a page
 * afterwards, so the paging describes the matches.
 */
import type { FastifyPluginAsync } from 'fastify';
import { houses } from '../data/colleagues.ts';
import type { Person } from '../data/people.ts';
import { withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { personReply } from './employee-replies.ts';

interface ListQuery {
  q?: string;
  page?: string;
  per_page?: string;
}

/**
 * Goes through all the people for each house, so the list handler calls it after paging, for the
 * shown houses alone.
 */
const companyReply = ({ id, name }: Person['house'], people: Person[]) => ({
  id,
  name,
  employees_count: people.filter(({ house }) => house.id === id).length,
});

/** What the app calls branches. */
export const companies: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: ListQuery }>('/', withNumbers('page', 'per_page'), ({ query, world }) => {
    const found = houses.filter(({ name }) => isFound(query.q, name));
    const { items, pagination } = pageOf(found, query, query.per_page);
    return { companies: items.map((house) => companyReply(house, world.data.people)), pagination };
  });

  server.get<{ Params: { id: string } }>('/:id', ({ params, world }, reply) => {
    const house = houses.find(({ id }) => String(id) === params.id);
    return house
      ? companyReply(house, world.data.people)
      : reply.code(404).send({ detail: 'No such company.' });
  });

  server.get<{ Params: { id: string }; Querystring: ListQuery }>(
    '/:id/employees',
    withNumbers('page', 'per_page'),
    ({ params, query, world }) => {
      // The house itself isn't looked up, so an unknown id gives an empty list here and not a 404.
      const members = world.data.people.filter(({ house }) => String(house.id) === params.id);
      const { items, pagination } = pageOf(members, query, query.per_page);
      return { employees: items.map(personReply), pagination };
    },
  );
};
