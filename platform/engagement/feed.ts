/*
 * Shows posts by room, deletes them, takes votes and lists who reacted, next to the rooms, the
 * carousel and the links. Posts, comments and people come from the world of the request, and
 * handlers change the posts in place. A vote lives in two places, the list of voters and the count
 * beside it, which have to move together. The lookup of a post and its reply are exported for
 * other routes to build on.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { companyLinks, pinnedItems, rooms, type Post } from '../data/feed.ts';
import { LIMONAR } from '../data/operators.ts';
import { fullName, type Person } from '../data/people.ts';
import { withFields, withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { personReply } from './employee-replies.ts';

/** The company itself writes too. */
const COMPANY = { id: 1, full_name: 'Casa Alameda Hotels', avatar_url: null, type: 'main_company' };

export interface PostRequest {
  Params: { id: string };
}

function ownerReply(author: number | undefined, people: Person[]) {
  // A post without an author is the company's. An author who isn't found among the people still
  // counts as an employee, with an empty name.
  if (!author) return COMPANY;
  const person = people.find(({ id }) => id === author);
  return {
    id: author,
    full_name: person ? fullName(person) : '',
    avatar_url: person?.portrait ?? null,
    type: 'employee',
  };
}

/** A post as lists have it. */
export function postReply(post: Post, { user, world }: FastifyRequest) {
  const { comments, people } = world.data;
  // Goes through the ids and not the people, which keeps the order in which the votes were added.
  // Ids that match nobody drop out.
  const voters = (ids: number[]) =>
    ids.flatMap((voter) =>
      people.filter(({ id }) => id === voter).map((person) => ({ id: voter, full_name: fullName(person) })),
    );
  const { author, images, likedBy, dislikedBy } = post;
  // The first picture serves as image_url, with still as the fallback. Comments with a parentId
  // are answers to others and don't count.
  return {
    id: post.id,
    created_at: post.created_at,
    title: post.title,
    preview_content: post.preview_content,
    room: post.room,
    video: post.video,
    comments_allowed: post.comments_allowed,
    likes_allowed: post.likes_allowed,
    dislikes_allowed: post.dislikes_allowed,
    likes_count: post.likes_count,
    dislikes_count: post.dislikes_count,
    image_url: images[0]?.url ?? post.still,
    images: images.map(({ url }) => url),
    comments_count: comments.filter(({ postId, parentId }) => postId === post.id && !parentId).length,
    owner: ownerReply(author, people),
    can_manage: author === user.id,
    current_user_vote: likedBy.includes(user.id) ? 1 : dislikedBy.includes(user.id) ? -1 : null,
    recent_likes: voters(likedBy),
    recent_dislikes: voters(dislikedBy),
  };
}

const votesReply = ({ likes_count, dislikes_count }: Post) => ({
  positive_votes_count: likes_count,
  negative_votes_count: dislikes_count,
});

/** Everybody who has voted: those who may sign in, and as many others as the count says. */
function reactionsTo(voters: number[], count: number, people: Person[]) {
  // Follows the order of people, reversed, and not the order of the votes.
  const known = people.filter(({ id }) => voters.includes(id)).reverse();
  const others = people.filter(({ account }) => !account);
  // With a count of 10 and 2 known voters, 8 people without an account fill the list. Math.max
  // matters when the count is below the known voters: a negative end would make slice cut from the
  // back instead of giving nothing. The list is shorter than the count when people run out.
  return [...known, ...others.slice(0, Math.max(0, count - known.length))].map(personReply);
}

/**
 * Accepts any request and casts its params, so it suits only routes with an :id of a post in their
 * path.
 */
export const findPost = ({ world, params }: FastifyRequest) =>
  world.data.posts.find(({ id }) => String(id) === (params as PostRequest['Params']).id);

export const feed: FastifyPluginAsync = async (server) => {
  // The beach clubs have made none yet.
  server.get('/v1/eng/rooms', ({ operator }) => (operator.name === LIMONAR.name ? [] : rooms));

  server.get('/v1/eng/rooms/default/posts', (request) => {
    // Covers the posts of all rooms, and the empty query means that no page can be asked for.
    const { items, pagination } = pageOf(request.world.data.posts, {});
    return { pagination, posts: items.map((post) => postReply(post, request)) };
  });

  server.get<PostRequest & { Querystring: { page?: string; search?: string } }>(
    '/v1/eng/rooms/:id/posts',
    withNumbers('page'),
    (request, reply) => {
      const { params, query, world } = request;
      const room = rooms.find(({ id }) => String(id) === params.id);
      if (!room) return reply.code(404).send({ detail: 'No such room.' });
      // A default room shows the posts of every room. Any other shows its own, so a post without a
      // room appears only in a default one.
      const found = world.data.posts.filter(
        (post) =>
          (room.default || post.room?.id === room.id) &&
          isFound(query.search, post.title, post.preview_content),
      );
      const { items, pagination } = pageOf(found, query);
      return { posts: items.map((post) => postReply(post, request)), pagination, room };
    },
  );

  server.delete<PostRequest>('/v1/eng/posts/:id', (request, reply) => {
    const { user, world } = request;
    const post = findPost(request);
    if (!post) return reply.code(404).send({ detail: 'No such post.' });
    // A post without an author is nobody's, so it can't be deleted here either.
    if (post.author !== user.id) return reply.code(403).send({ detail: 'Not a post of yours.' });
    world.data.posts.splice(world.data.posts.indexOf(post), 1);
    return reply.code(204).send();
  });

  server.post<PostRequest & { Body: { vote: number } }>(
    '/v1/eng/posts/:id/votes',
    withFields({ vote: 'number' }),
    (request, reply) => {
      const { body, user } = request;
      const post = findPost(request);
      if (!post) return reply.code(404).send({ detail: 'No such post.' });
      // Each user has one vote per post, of either kind, and changing it takes remove_vote first.
      // Without this check a repeated like would add the id and raise the count again.
      if ([...post.likedBy, ...post.dislikedBy].includes(user.id))
        return reply.code(400).send({ detail: 'Remove the other vote first.' });
      // Any number other than 1 counts as a dislike.
      if (body.vote === 1) {
        post.likedBy.push(user.id);
        post.likes_count++;
      } else {
        post.dislikedBy.push(user.id);
        post.dislikes_count++;
      }
      return votesReply(post);
    },
  );

  server.post<PostRequest>('/v1/eng/posts/:id/remove_vote', (request, reply) => {
    const { user } = request;
    const post = findPost(request);
    if (!post) return reply.code(404).send({ detail: 'No such post.' });
    // The counts have to be lowered before the lists are filtered, because the lists tell which
    // vote there was. Without a vote nothing changes, so a repeated call leaves the counts as they
    // are.
    if (post.likedBy.includes(user.id)) post.likes_count--;
    if (post.dislikedBy.includes(user.id)) post.dislikes_count--;
    post.likedBy = post.likedBy.filter((id) => id !== user.id);
    post.dislikedBy = post.dislikedBy.filter((id) => id !== user.id);
    return votesReply(post);
  });

  server.get<PostRequest & { Querystring: { type?: string; page?: string } }>(
    '/v1/eng/posts/:id/reactions',
    withNumbers('page'),
    (request, reply) => {
      const post = findPost(request);
      if (!post) return reply.code(404).send({ detail: 'No such post.' });
      // Any other type, or none, gives the dislikes.
      const isLike = request.query.type === 'like';
      const { items, pagination } = pageOf(
        isLike
          ? reactionsTo(post.likedBy, post.likes_count, request.world.data.people)
          : reactionsTo(post.dislikedBy, post.dislikes_count, request.world.data.people),
        request.query,
      );
      return { reactions: items, pagination };
    },
  );

  // A pinned PushSurvey disappears once its id is among the user's answered surveys. The type is
  // tested first, so other items stay even if they share such an id.
  server.get('/v1/eng/homepage/carousel', ({ user: { account } }) => ({
    items: pinnedItems.filter(
      ({ type, id }) => type !== 'PushSurvey' || !account.answeredSurveys.includes(id),
    ),
  }));

  server.get('/v1/eng/external_links', () => companyLinks);
};
