import type { FastifyPluginAsync } from 'fastify';
import { fullName, type Person } from '../data/people.ts';
import { withFields, withNumbers } from '../input.ts';
import { chatId, pageOf, personReply } from './feed.ts';

export const employeeReply = (person: Person) => ({
  id: person.id,
  full_name: fullName(person),
  name_initials: `${person.firstName[0]}${person.lastName[0] ?? ''}`,
  company_id: person.house.id,
  company_name: person.house.name,
  job_name: person.job || null,
  phone: person.phone ?? null,
  avatar_url: person.portrait ?? null,
  rating_avg: person.reviews?.average ?? null,
  reviews_count: person.reviews?.count ?? 0,
  recognitions_count: person.recognitionsCount ?? 0,
  remaining_recognitions_count: person.account?.remainingRecognitions ?? 0,
  review_enabled: person.account?.acceptsReviews ?? false,
  chat_id: chatId(person),
  chat_search_team_id: 'casa-alameda',
});

export const employees: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: { show_chat_token?: string } }>('/me', ({ query, user }) => ({
    ...employeeReply(user),
    chat_team_id: 'casa-alameda',
    ...(query.show_chat_token === 'true' && { chat_token: `chat-token-${user.id}` }),
  }));

  server.patch<{ Body: { enabled: boolean } }>(
    '/me/review',
    withFields({ enabled: 'boolean' }),
    async ({ body, user }) => {
      user.account.acceptsReviews = body.enabled;
    },
  );

  server.get<{ Querystring: { q?: string; page?: string; page_size?: string } }>(
    '/search',
    withNumbers('page', 'page_size'),
    ({ query, world }) => {
      const term = (query.q ?? '').trim().toLowerCase();
      const found = world.data.people.filter((person) =>
        [fullName(person), person.job].some((text) => text.toLowerCase().includes(term)),
      );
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
    const isReachable = !!person && person.id !== user.id && !person.isOnLeave;
    return { can_recognize: isReachable, can_chat: isReachable && operator.engagement?.chat !== 0 };
  });
};
