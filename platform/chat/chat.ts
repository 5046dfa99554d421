import type { FastifyPluginAsync } from 'fastify';
import type { Chat, ChatMessage } from '../data/chats.ts';
import { refusal, type ChatCall } from './chats.ts';
import { acceptConnections } from './connections.ts';
import { fits } from './filter.ts';
import { messages } from './messages.ts';
import { UPLOADS, oneChat } from './one-chat.ts';

type Filter = Record<string, unknown>;

interface Order {
  field: string;
  direction: 1 | -1;
}

interface MessagesQuery {
  limit?: number;
  id_lt?: string;
  id_gt?: string;
  id_around?: string;
}

/** The hosted chat service, as far as its own client needs it. */
export const chat: FastifyPluginAsync = async (server) => {
  acceptConnections(server);

  server.addHook<ChatCall>('preValidation', async ({ query, headers, world }, reply) => {
    const error = world.chats.refuse(query.user_id, headers.authorization);
    if (error) await reply.code(401).send(error);
  });

  server.get('/app', () => ({ app: { name: 'Orvel', ...UPLOADS } }));

  server.post<
    ChatCall & {
      Body: { filter_conditions: Filter; limit?: number; offset?: number; message_limit?: number };
    }
  >('/channels', ({ query: { user_id, connection_id }, body, world: { chats } }) => {
    const { filter_conditions, limit = 10, offset = 0, message_limit = 25 } = body;
    const toRecord = (one: Chat) => ({
      ...chats.channelReply(one, user_id),
      members: one.members,
      member: { user: one.members.map((member) => chats.userReply(member)) },
    });
    const found = chats
      .of(user_id)
      .filter((one) => fits(toRecord(one), filter_conditions))
      .sort((one, other) => lastMoment(other).localeCompare(lastMoment(one)))
      .slice(offset, offset + limit);
    for (const one of found) chats.watch(connection_id, one);
    return {
      channels: found.map((one) => chats.reply(one, pageOf(one, { limit: message_limit }), user_id)),
    };
  });

  server.post<ChatCall & { Body: { cids: string[] } }>(
    '/channels/delete',
    ({ body, query, world: { chats } }) => {
      const ids = body.cids.map((cid) => cid.replace('messaging:', ''));
      for (const one of chats.of(query.user_id).filter(({ id }) => ids.includes(id))) chats.remove(one);
      return {};
    },
  );

  server.get<ChatCall>('/members', ({ query: { user_id, payload }, world: { chats } }, reply) => {
    const { id, filter_conditions, sort, limit = 100, offset = 0 } = readPayload(payload);
    const found = chats.of(user_id).find((one) => one.id === id);
    if (!found) return reply.code(404).send(refusal(404, 16, 'There is no such chat.'));
    const members = found.members.map((member) => chats.memberReply(found, member));
    const fitting = members.filter(({ user }) => fits(user, filter_conditions ?? {}));
    return { members: sorted(fitting, sort).slice(offset, offset + limit) };
  });

  server.get<ChatCall>('/users', ({ query, world: { chats } }, reply) => {
    const { filter_conditions, sort, limit = 30, offset = 0 } = readPayload(query.payload);
    if (!filter_conditions?.teams)
      return reply.code(400).send(refusal(400, 4, 'Where chats have teams, people are looked for in one.'));
    const found = chats.users().filter((user) => fits(user, filter_conditions ?? {}));
    return { users: sorted(found, sort).slice(offset, offset + limit) };
  });

  server.get<ChatCall>('/search', ({ query: { user_id, payload }, world: { chats } }, reply) => {
    const {
      filter_conditions,
      message_filter_conditions,
      sort,
      limit = 10,
      offset,
      next,
    } = readPayload(payload);
    if (offset && (sort || next))
      return reply.code(400).send(refusal(400, 4, 'An offset goes with neither sort nor next.'));
    const found = chats
      .of(user_id)
      .filter((one) =>
        fits({ ...chats.channelReply(one, user_id), members: one.members }, filter_conditions!),
      )
      .flatMap((one) =>
        one.messages
          .filter((message) => !message.deletedAt && !message.isSystem)
          .filter((message) =>
            fits({ ...message, pinned: !!message.pinned }, message_filter_conditions ?? {}),
          )
          .map((message) => ({ one, message })),
      )
      .sort((first, second) => second.message.createdAt.localeCompare(first.message.createdAt));
    const start = Number(next ?? offset ?? 0);
    const end = start + limit;
    const results = found.slice(start, end).map(({ one, message }) => ({
      message: {
        ...chats.messageReply(one, message, user_id),
        channel: chats.channelReply(one, user_id),
      },
    }));
    return { results, ...(found.length > end && { next: String(end) }) };
  });

  server.post<
    ChatCall & {
      Body: {
        data?: { members?: string[]; team?: string; groupChat?: boolean; name?: string };
        messages?: MessagesQuery;
        watch?: boolean;
      };
    }
  >('/channels/messaging/:id/query', ({ params: { id }, query, body, world: { chats } }, reply) => {
    const { user_id, connection_id } = query;
    const { data = {}, watch } = body;
    let found = chats.of(user_id).find((one) => one.id === id);
    if (!found) {
      const { members, team = '', groupChat = false, name } = data;
      if (!members?.includes(user_id) || chats.has(id))
        return reply.code(403).send(refusal(403, 17, 'Only members see a chat.'));
      found = chats.create({ id, team, name, members: [...new Set(members)], isGroup: groupChat }, user_id);
    }
    if (watch) chats.watch(connection_id, found);
    return { ...chats.reply(found, pageOf(found, body.messages), user_id) };
  });

  await server.register(messages, { prefix: '/messages/:id' });

  await server.register(oneChat, { prefix: '/channels/messaging/:id' });
};

interface Payload {
  id?: string;
  filter_conditions?: Filter;
  message_filter_conditions?: Filter;
  sort?: Order[];
  limit?: number;
  offset?: number;
  next?: string;
}

const readPayload = (payload = '{}') => JSON.parse(payload) as Payload;

function sorted<Item extends object>(items: Item[], sort: Order[] = []): Item[] {
  const [order] = sort;
  if (!order) return items;
  const textOf = (item: Item) => String((item as Filter)[order.field]);
  return items.toSorted((one, other) => order.direction * textOf(one).localeCompare(textOf(other)));
}

const lastMoment = ({ messages, createdAt }: Chat) => messages.at(-1)?.createdAt ?? createdAt;

/** Answers in threads have pages of their own. */
function pageOf(chat: Chat, { limit = 25, id_lt, id_gt, id_around }: MessagesQuery = {}): ChatMessage[] {
  const shown = chat.messages.filter(({ parentId }) => !parentId);
  const position = shown.findIndex(({ id }) => id === (id_lt ?? id_gt ?? id_around));
  if (position < 0) return shown.slice(Math.max(0, shown.length - limit));
  if (id_gt) return shown.slice(position + 1, position + 1 + limit);
  const end = id_lt ? position : Math.min(shown.length, position + Math.ceil(limit / 2));
  return shown.slice(Math.max(0, end - limit), end);
}
