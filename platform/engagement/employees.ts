/*
 * Answers questions about the signed-in user and about colleagues: profile, search, and what the
 * user can do with somebody. The user and operator come from the request, and the people from its
 * world. Lists carry the short reply, single people the long one.
 */
import type { FastifyPluginAsync } from 'fastify';
import { chatTokenOf } from '../chat/chat-token.ts';
import { chatIdOf, chatTeamOf } from '../data/chats.ts';
import { fullName } from '../data/people.ts';
import { withFields, withNumbers } from '../input.ts';
import { isFound, pageOf } from '../lists.ts';
import { employeeReply, personReply } from './employee-replies.ts';

export const employees: FastifyPluginAsync = async (server) => {
  // Fastify prefers fixed paths to parameters, so /me and /search don't end up in /:id. Spreading
  // false adds nothing, so chat_token is absent unless it is asked for.
  server.get<{ Querystring: { show_chat_token?: string } }>('/me', ({ operator, query, user }) => ({
    ...employeeReply(user),
    chat_team_id: chatTeamOf(operator),
    chat_search_team_id: chatTeamOf(operator),
    ...(query.show_chat_token === 'true' && { chat_token: chatTokenOf(chatIdOf(user)) }),
  }));

  server.patch<{ Body: { enabled: boolean } }>(
    '/me/review',
    withFields({ enabled: 'boolean' }),
    async ({ body, user }) => {
      // Changed in place; employeeReply reads the same field as review_enabled.
      user.account.acceptsReviews = body.enabled;
    },
  );

  server.get<{ Querystring: { q?: string; page?: string; page_size?: string } }>(
    '/search',
    withNumbers('page', 'page_size'),
    ({ query, world }) => {
      const found = world.data.people.filter((person) => isFound(query.q, fullName(person), person.job));
      const { items, pagination } = pageOf(found, query, query.page_size);
      return { employees: items.map(personReply), pagination };
    },
  );

  server.get<{ Params: { id: string } }>('/:id', ({ params, world }, reply) => {
    const person = world.data.people.find(({ id }) => String(id) === params.id);
    return person ? employeeReply(person) : reply.code(404).send({ detail: 'No such employee.' });
  });

  server.get<{ Params: { id: string } }>('/:id/actions', ({ params, user, operator, world }) => {
    const person = world.data.people.find(({ id }) => String(id) === params.id);
    // An unknown id gives false twice, not a 404. Chat is then ruled out only by a setting of
    // exactly 0, so a missing setting leaves it on.
    const isReachable = !!person && person.id !== user.id && !person.isOnLeave;
    return { can_recognize: isReachable, can_chat: isReachable && operator.engagement?.chat !== 0 };
  });
};
