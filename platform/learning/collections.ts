import type { FastifyPluginAsync } from 'fastify';
import type { Learning, LearningItem } from '../data/assignments.ts';
import { collections, comingChallenge } from '../data/collections.ts';
import { exploreItemsFor } from './explore.ts';
import { isFavourite } from './favourites.ts';
import { assignedItem, toItemDetails } from './item-details.ts';

const isComplete = ({ status }: { status: { value: string } | null }) => status?.value === 'COMPLETE';

function findContent(name: string, learning: Learning) {
  const [resourceType = '', id = ''] = name.split('/');
  const explored = exploreItemsFor(learning).find(
    (item) => item.resource_type === resourceType && String(item.id) === id,
  );
  if (explored)
    return { ...explored, status: { label: explored.status, value: explored.status.toUpperCase() } };
  const assigned =
    name === `challenge/${comingChallenge.id}` ? comingChallenge : assignedItem(learning, resourceType, id);
  return (
    assigned && {
      ...toItemDetails(assigned, learning),
      ...assigned.extras,
      available_from: assigned.extras?.start_date,
      available_to: assigned.extras?.end_date,
    }
  );
}

function contentOf(id: number, learning: Learning) {
  const { content = [], isOrdered } = collections[id] ?? {};
  const items = content.map((name) => findContent(name, learning)).filter((item) => !!item);
  const firstOpen = items.findIndex((item) => !isComplete(item));
  return items.map(({ id: object_id, ...item }, index) => ({
    ...item,
    object_id,
    sort_order: 10 * (index + 1),
    is_locked: !!isOrdered && firstOpen >= 0 && index > firstOpen,
  }));
}

function summaryOf(collection: LearningItem, learning: Learning) {
  const content = contentOf(collection.id, learning);
  return {
    id: collection.id,
    title: collection.title,
    image_url: collections[collection.id]?.image_url,
    created_date: '2026-03-02T09:00:00Z',
    favourite: isFavourite(collection, learning),
    total_items: content.length,
    completed_items: content.filter(isComplete).length,
  };
}

/** Sets of things to learn, in their order. */
export const collectionRoutes: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/collections', ({ user: { account } }) =>
    [...account.learning.required, ...account.learning.recommended]
      .filter(({ resource_type }) => resource_type === 'collection')
      .map((item) => ({
        ...summaryOf(item, account.learning),
        status: item.status,
        due_date: item.due_date,
      })),
  );

  server.get<{ Params: { id: string } }>('/v2/lxp/collections/:id', ({ params, user }, reply) => {
    const { learning } = user.account;
    const item = assignedItem(learning, 'collection', params.id);
    if (!item) return reply.code(404).send({ detail: 'There is no such collection.' });
    return {
      ...summaryOf(item, learning),
      resource_type: item.resource_type,
      description: collections[item.id]?.description,
      tags: collections[item.id]?.tags,
      trainee_collection_content: contentOf(item.id, learning).reverse(), // the app puts them in order
    };
  });
};
