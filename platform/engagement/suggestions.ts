import type { FastifyPluginAsync } from 'fastify';
import { suggestionCategories } from '../data/suggestions.ts';
import { withFields } from '../input.ts';

/** A picture of 10 MB, and the words around it. */
const BODY_LIMIT = 11 * 1024 * 1024;

export const suggestions: FastifyPluginAsync = async (server) => {
  server.get('/categories', () => ({ categories: suggestionCategories }));

  server.post<{ Body: { suggestion_category_id: string } }>(
    '/',
    {
      bodyLimit: BODY_LIMIT,
      ...withFields({
        suggestion_category_id: 'string',
        title: 'string',
        content: 'string',
        confidential: 'string',
      }),
    },
    ({ body }, reply) => {
      const subcategories = suggestionCategories.flatMap((category) => category.subcategories);
      return subcategories.some(({ id }) => String(id) === body.suggestion_category_id)
        ? reply.code(201).send({})
        : reply.code(422).send({ detail: 'No such category.' });
    },
  );
};
