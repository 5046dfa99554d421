import type { FastifyPluginAsync } from 'fastify';
import { companyLinks, pinnedItems, posts } from '../data/feed.ts';
import { fullName, type Person } from '../data/people.ts';

const PAGE_SIZE = 10;

/** The company itself writes too. */
const COMPANY = { id: 1, full_name: 'Casa Alameda Hotels', avatar_url: null, type: 'main_company' };

const ownerReply = (person: Person) => ({
  id: person.id,
  full_name: fullName(person),
  avatar_url: person.portrait ?? null,
  type: 'employee',
});

export const feed: FastifyPluginAsync = async (server) => {
  server.get('/v1/eng/rooms/default/posts', ({ user, world }) => {
    const find = (ids: (number | undefined)[]) => world.data.people.filter(({ id }) => ids.includes(id));
    const voters = (ids: number[]) =>
      find(ids).map((person) => ({ id: person.id, full_name: fullName(person) }));
    return {
      pagination: { total_count: posts.length },
      posts: posts.slice(0, PAGE_SIZE).map(({ author, likedBy, dislikedBy, ...post }) => ({
        ...post,
        owner: find([author]).map(ownerReply)[0] ?? COMPANY,
        can_manage: author === user.id,
        current_user_vote: likedBy.includes(user.id) ? 1 : dislikedBy.includes(user.id) ? -1 : null,
        recent_likes: voters(likedBy),
        recent_dislikes: voters(dislikedBy),
      })),
    };
  });

  server.get('/v1/eng/homepage/carousel', ({ user: { account } }) => ({
    items: pinnedItems.filter(
      ({ type, id }) => type !== 'PushSurvey' || !account.answeredSurveys.includes(id),
    ),
  }));

  server.get('/v1/eng/external_links', () => companyLinks);
};
