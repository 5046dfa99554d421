/*
 * Answers requests to list, write, change, delete, like and report comments, and to find people to
 * mention. Everything works on the one list world.data.comments, in which new comments go to the
 * front; listing relies on that order. Replies are comments in the same list that point to another
 * by parentId. Changing and deleting are left to the author, while anybody who gets this far may
 * like or report.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { createComment, type Comment } from '../data/comments.ts';
import { fullName } from '../data/people.ts';
import { keepUpload } from '../documents/documents.ts';
import { withFields, withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { personReply } from './employee-replies.ts';
import { findPost, type PostRequest } from './feed.ts';

interface CommentForm {
  comment: string;
  parent_id?: string;
  gif_url?: string;
  'images[]'?: File[];
  'remove_image_ids[]'?: string[];
}

interface CommentRequest {
  Params: { id: string };
}

/**
 * Replies are counted afresh for each answer, but likes_count is a stored number that has to be
 * kept in step with likedBy.
 */
const commentReply = (comment: Comment, { user, world }: FastifyRequest) => ({
  id: comment.id,
  created_at: comment.created_at,
  edited_at: comment.edited_at,
  comment: comment.comment,
  created_by_current_user: comment.author === user.id,
  replies_count: world.data.comments.filter(({ parentId }) => parentId === comment.id).length,
  likes_count: comment.likes_count,
  current_user_vote: comment.likedBy.includes(user.id) ? 1 : null,
  gif_url: comment.gif_url,
  images: comment.images,
});

/**
 * Null when the author is no longer among the people, so the comment can still be shown.
 */
const authorReply = ({ author }: Comment, { world }: FastifyRequest) => {
  const person = world.data.people.find(({ id }) => id === author);
  return person ? personReply(person) : null;
};

/** What people say about posts, and about what others have said. */
export const comments: FastifyPluginAsync = async (server) => {
  const noSuchComment = { detail: 'No such comment.' };
  // The number in the address is text, so the ids are compared as text. Gives undefined when there
  // is no match.
  const findComment = ({ params, world }: FastifyRequest) =>
    world.data.comments.find(({ id }) => String(id) === (params as CommentRequest['Params']).id);

  server.get<PostRequest & { Querystring: { page?: string; parent_id?: string } }>(
    '/v2/eng/posts/:id/comments',
    withNumbers('page', 'parent_id'),
    (request, reply) => {
      const { query, world } = request;
      const post = findPost(request);
      if (!post) return reply.code(404).send({ detail: 'No such post.' });
      // Without parent_id this is null, which matches the comments on the post itself and leaves
      // the replies out.
      const parentId = query.parent_id ? Number(query.parent_id) : null;
      // filter makes a new array, which allows reversing it below without turning the stored list
      // around.
      const found = world.data.comments.filter(
        (comment) => comment.postId === post.id && comment.parentId === parentId,
      );
      // Comments begin with the newest, the replies to one with the oldest.
      const { items, pagination } = pageOf(parentId ? found.reverse() : found, query);
      return {
        comments: items.map((comment) => ({
          ...commentReply(comment, request),
          employee: authorReply(comment, request),
        })),
        pagination,
      };
    },
  );

  server.post<PostRequest & { Body: CommentForm }>(
    '/v1/eng/posts/:id/comments',
    withFields({ comment: 'string' }),
    (request, reply) => {
      const { body, user, world } = request;
      const post = findPost(request);
      // A missing post and one that is closed to comments get the same answer.
      if (!post?.comments_allowed) return reply.code(404).send({ detail: 'No such post.' });
      const comment = createComment(post.id, user.id, 0, body.comment, {
        parentId: body.parent_id ? Number(body.parent_id) : null,
        gif_url: body.gif_url ?? null,
        images: (body['images[]'] ?? []).map((image) => keepUpload(image, world)),
      });
      // At the front, because the listing takes the stored order to be newest first.
      world.data.comments.unshift(comment);
      return reply.code(201).send({ comment: commentReply(comment, request) });
    },
  );

  server.patch<CommentRequest & { Body: CommentForm }>(
    '/v1/eng/comments/:id',
    withFields({ comment: 'string' }),
    (request, reply) => {
      const { body, user, world } = request;
      const comment = findComment(request);
      // A comment that doesn't exist ends here too, since undefined is not the user's id. Unlike
      // deleting, changing therefore answers 403 and not 404.
      if (comment?.author !== user.id) return reply.code(403).send({ detail: 'Not a comment of yours.' });
      // Changes the stored object in place. The form stands for the whole comment: leaving out
      // gif_url takes the GIF away. Pictures stay unless their number is listed for removal, and
      // new ones follow after them.
      Object.assign(comment, {
        comment: body.comment,
        edited_at: new Date().toISOString(),
        gif_url: body.gif_url || null,
        images: [
          ...comment.images.filter(({ id }) => !body['remove_image_ids[]']?.includes(String(id))),
          ...(body['images[]'] ?? []).map((image) => keepUpload(image, world)),
        ],
      });
      return { comment: commentReply(comment, request) };
    },
  );

  server.delete<CommentRequest>('/v1/eng/comments/:id', (request, reply) => {
    const { user, world } = request;
    const comment = findComment(request);
    if (!comment) return reply.code(404).send(noSuchComment);
    if (comment.author !== user.id) return reply.code(403).send({ detail: 'Not a comment of yours.' });
    // The replies go along with the comment, or they would point to a parent that is gone.
    world.data.comments = world.data.comments.filter(
      ({ id, parentId }) => id !== comment.id && parentId !== comment.id,
    );
    return reply.code(204).send();
  });

  // Both routes share one handler: isLiked is the state that the request wants to reach.
  for (const [path, isLiked] of [
    ['votes', true],
    ['remove_vote', false],
  ] as const)
    server.post<CommentRequest>(`/v1/eng/comments/:id/${path}`, (request, reply) => {
      const { user } = request;
      const comment = findComment(request);
      if (!comment) return reply.code(404).send(noSuchComment);
      // Refusing what is so already keeps each person to one vote. Without it, liking twice would
      // add the id twice and raise the count by two.
      if (comment.likedBy.includes(user.id) === isLiked)
        return reply.code(400).send({ detail: 'That is so already.' });
      // A new array replaces the old one, and the count has to move by one in the same step.
      comment.likedBy = isLiked
        ? [...comment.likedBy, user.id]
        : comment.likedBy.filter((id) => id !== user.id);
      comment.likes_count += isLiked ? 1 : -1;
      return { positive_votes_count: comment.likes_count };
    });

  // Just checks that the comment exists; the report itself is not kept.
  server.post<CommentRequest>('/v1/eng/comments/:id/report', (request, reply) =>
    findComment(request) ? reply.code(204).send() : reply.code(404).send(noSuchComment),
  );

  server.get<{ Querystring: { q?: string; resource_id?: string; resource_type?: string } }>(
    '/v1/eng/employees/taggable',
    withNumbers('resource_id'),
    ({ query, user, world }) => {
      // People can't mention themselves. The search runs over the full name, and the result is cut
      // by pageOf without a page from the request.
      const found = world.data.people.filter(
        (person) => person.id !== user.id && isFound(query.q, fullName(person)),
      );
      return { employees: pageOf(found, {}).items.map(personReply) };
    },
  );
};
