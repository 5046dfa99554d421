/*
 * Serves the shared catalogue of items that people may pick for themselves, and opens them. The
 * catalogue routes start from exploreItemsFor, which joins the items with the person's own
 * favourites and launches, and then narrow the list. The loop at the end registers a detail and a
 * launch address for each entry of ADDRESSES. A launch writes to learning.launched, so the next
 * list shows that item as Complete.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { exploreDetails, exploreItems } from '../data/library.ts';
import { sendDocument } from '../documents/documents.ts';
import { withFavourites } from './favourites.ts';
import { toItemDetails } from './item-details.ts';
import { modulePage } from './pages.ts';

type ItemRequest = FastifyRequest<{ Params: { id: string } }>;

/**
 * Builds new objects on each call, so the shared catalogue never holds anything about one person.
 * Status follows from the launches alone: with launched [7], item 7 is Complete and item 8 Unread.
 */
export const exploreItemsFor = (learning: Learning) =>
  withFavourites(exploreItems, learning).map((item) => {
    const launched = learning.launched.includes(item.id);
    return { ...item, launched, status: launched ? 'Complete' : 'Unread' };
  });

const ADDRESSES = [
  {
    resourceType: 'additional_learning',
    item: '/v2/lxp/additional-learning/:id',
    launch: '/v1/lxp/additional-learning/:id/launch',
  },
  {
    resourceType: 'bitesize_resource',
    item: '/v1/lxp/bitesize-content/:id',
    launch: '/v1/lxp/bitesize-content/:id/launch',
  },
];

const refusal = { detail: 'There is no such item.' };

/** What people may learn beyond what they are given. */
export const explore: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/explore', ({ user }) => exploreItemsFor(user.account.learning));

  server.get('/v1/lxp/explore-trending', ({ user }) => exploreItemsFor(user.account.learning).slice(0, 5));

  // Compares two booleans: people in the Bar department get just the items tagged Bar, and
  // everybody else gets just those without that tag.
  server.get('/v1/lxp/explore-trending-job-role', ({ user }) =>
    exploreItemsFor(user.account.learning).filter(
      ({ tags }) => tags.includes('Bar') === (user.department === 'Bar'),
    ),
  );

  server.get('/v1/lxp/bitesize-content', ({ user }) =>
    exploreItemsFor(user.account.learning).filter(
      ({ resource_type }) => resource_type === 'bitesize_resource',
    ),
  );

  // These come from the person's assignments, not from the catalogue. toItemDetails leaves extras
  // out, so first_block_id is added here.
  server.get('/v1/lxp/knowledge-checks-page', ({ user: { account } }) =>
    [...account.learning.required, ...account.learning.recommended]
      .filter(({ resource_type }) => resource_type === 'knowledge_check')
      .map((item) => ({
        ...toItemDetails(item, account.learning),
        first_block_id: item.extras?.first_block_id,
      })),
  );

  // Each kind of item has addresses of its own: both may use the same number.
  for (const { resourceType, item, launch } of ADDRESSES) {
    // The id in the address is text, hence the String. An id that exists only under the other kind
    // gives undefined, and so a 404.
    const find = ({ params, user }: ItemRequest) =>
      exploreItemsFor(user.account.learning).find(
        ({ id, resource_type }) => resource_type === resourceType && String(id) === params.id,
      );

    server.get(item, (request: ItemRequest, reply) => {
      const found = find(request);
      return found ? { ...found, ...exploreDetails[found.id] } : reply.code(404).send(refusal);
    });

    server.get(launch, async (request: ItemRequest, reply) => {
      const found = find(request);
      if (!found) return reply.code(404).send(refusal);
      const { id, sub_resource_type } = found;
      const { learning } = request.user.account;
      // Recorded before the kind of reply is chosen, so that opening a document counts too. The
      // Set keeps each id once: launching 5 with [3, 5] leaves [3, 5].
      learning.launched = [...new Set([...learning.launched, id])];
      // A file is sent as the reply itself. Otherwise the app gets an address: the link, else the
      // video, else the module page, which also serves items without details.
      const { file_name, link_url, video_url } = exploreDetails[id] ?? {};
      if (file_name) return sendDocument(file_name, reply);
      return {
        optional_learning: id,
        trainee: request.user.id,
        launch_url: link_url ?? video_url ?? modulePage(id),
        sub_resource_type,
        launched_on: new Date().toISOString(),
      };
    });
  }
};
