import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { exploreItems, newsItems } from '../data/library.ts';
import { withFields } from '../input.ts';

interface Favourite {
  resource_type: string;
  object_id: number;
}

const nameOf = (resourceType: string, id: number) => `${resourceType}/${id}`;

/** Items as their lists send them: each tells whether the person has bookmarked it. */
export const withFavourites = <T extends { id: number; resource_type: string }>(
  items: T[],
  { favourites }: Learning,
) => items.map((item) => ({ ...item, favourite: favourites.includes(nameOf(item.resource_type, item.id)) }));

export const favourites: FastifyPluginAsync = async (server) => {
  const body = withFields({ resource_type: 'string', object_id: 'number' });

  server.post<{ Body: Favourite }>('/add_to_favourites', body, ({ body, user }, reply) => {
    const { learning } = user.account;
    const isMeant = (item: { id: number; resource_type: string }) =>
      item.resource_type === body.resource_type && item.id === body.object_id;
    const items = [...learning.required, ...learning.recommended, ...exploreItems, ...newsItems];
    if (!items.some(isMeant)) return reply.code(404).send({ detail: 'There is no such item.' });
    learning.favourites = [...learning.favourites, nameOf(body.resource_type, body.object_id)];
    return {};
  });

  server.post<{ Body: Favourite }>('/remove_from_favourites', body, ({ body, user }) => {
    const { learning } = user.account;
    const name = nameOf(body.resource_type, body.object_id);
    learning.favourites = learning.favourites.filter((favourite) => favourite !== name);
    return {};
  });
};
