/*
 * Keeps each person's bookmarks and tells other lists which of their items are bookmarked. A
 * bookmark is only a name made of kind and id, kept in learning.favourites; the item itself is
 * looked up again whenever the bookmarks are listed. Adding, removing, listing and isFavourite all
 * build that name with nameOf, so they agree on its form.
 */
import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { jobRoles } from '../data/career-maps.ts';
import { exploreItems, newsItems } from '../data/library.ts';
import { recipes } from '../data/recipes.ts';
import { withFields } from '../input.ts';

interface Favourite {
  resource_type: string;
  object_id: number;
}

/**
 * Gives "module/12" for module 12. The kind is part of the name because items of different kinds
 * may share a number. Names already kept stop matching if this form changes.
 */
const nameOf = (resourceType: string, id: number) => `${resourceType}/${id}`;

interface Item {
  id: number;
  resource_type: string;
}

export const isFavourite = ({ id, resource_type }: Item, { favourites }: Learning) =>
  favourites.includes(nameOf(resource_type, id));

/** Items as their lists send them: each tells whether the person has bookmarked it. */
export const withFavourites = <T extends Item>(items: T[], learning: Learning) =>
  items.map((item) => ({ ...item, favourite: isFavourite(item, learning) }));

/**
 * The sources differ in what they tell, so everything beyond id, kind and title is optional.
 */
interface FavouriteItem extends Item {
  sub_resource_type?: string;
  title: string;
  image_url?: string;
  due_date?: string | null;
  top_points?: string[];
  comment_count?: number;
  description?: string | null;
  has_vacancy?: boolean;
}

/** What can be bookmarked, from all lists. */
const itemsOf = ({ required, recommended, notices }: Learning) => [
  // These tell more than the same items in the lists.
  ...exploreItems,
  ...jobRoles,
  ...required,
  ...recommended,
  ...notices,
  ...newsItems.map((item) => ({ ...item, image_url: item.thumbnail_url })),
  ...recipes.map((recipe) => ({ ...recipe, title: recipe.name })),
];

export const favourites: FastifyPluginAsync = async (server) => {
  server.get('/', ({ user }) => {
    const { learning } = user.account;
    // One shared type for items from all sources, so that the fields which some of them lack can
    // still be read below.
    const items: FavouriteItem[] = itemsOf(learning);
    // Keeps the order in which the bookmarks were added. A name that matches no item now is left
    // out of the reply but stays in learning.favourites.
    return learning.favourites
      .map((name) => items.find((item) => nameOf(item.resource_type, item.id) === name))
      .filter((item) => !!item)
      .map((item) => ({
        data: {
          id: item.id,
          resource_type: item.resource_type,
          sub_resource_type: item.sub_resource_type ?? '',
          title: item.title,
          image_url: item.image_url,
          due_date: item.due_date,
          top_points: item.top_points,
          comment_count: item.comment_count,
          description: item.description,
          has_vacancy: item.has_vacancy,
        },
      }));
  });

  const body = withFields({ resource_type: 'string', object_id: 'number' });

  server.post<{ Body: Favourite }>('/add_to_favourites', body, ({ body, user }, reply) => {
    const { learning } = user.account;
    const name = nameOf(body.resource_type, body.object_id);
    // Searches the same lists as the route that shows the bookmarks, so a name is only added if
    // that route can find its item.
    const isKnown = itemsOf(learning).some((item) => nameOf(item.resource_type, item.id) === name);
    if (!isKnown) return reply.code(404).send({ detail: 'There is no such item.' });
    // Adding a bookmark twice changes nothing, since the Set drops the second and the first keeps
    // its place.
    learning.favourites = [...new Set([...learning.favourites, name])];
    return {};
  });

  // Does not ask whether the item exists: a bookmark can go even after its item has left the
  // lists, and an unknown name changes nothing.
  server.post<{ Body: Favourite }>('/remove_from_favourites', body, ({ body, user }) => {
    const { learning } = user.account;
    const name = nameOf(body.resource_type, body.object_id);
    learning.favourites = learning.favourites.filter((favourite) => favourite !== name);
    return {};
  });
};
