import type { FastifyPluginAsync } from 'fastify';
import { WebSocketServer } from 'ws';
import type { Chat, ChatMessage } from '../data/chats.ts';
import { keepUpload } from '../documents/documents.ts';
import { findGif } from '../gifs/gifs.ts';
import { worldOf } from '../world.ts';
import { refusal, type ChatCall } from './chats.ts';
import { fits } from './filter.ts';
import { messages } from './messages.ts';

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

interface MessageBody {
  id?: string;
  text?: string;
  attachments?: ChatMessage['attachments'];
  mentioned_users?: string[];
  parent_id?: string;
  quoted_message_id?: string;
}

interface Changes {
  add_members?: (string | { user_id: string })[];
  remove_members?: string[];
  message?: { text: string; user_id?: string };
}

const PATH = '/services/chat';
const done = { duration: '1ms' };

const UPLOADS = {
  image_upload_config: {
    allowed_file_extensions: [],
    blocked_file_extensions: [],
    allowed_mime_types: ['image/jpeg', 'image/png', 'image/gif', 'image/webp', 'image/svg+xml'],
    blocked_mime_types: [],
    size_limit: 10_000_000,
  },
  file_upload_config: {
    allowed_file_extensions: [],
    blocked_file_extensions: ['.exe', '.bat', '.sh'],
    allowed_mime_types: [],
    blocked_mime_types: [],
    size_limit: 20_000_000,
  },
};

/** The hosted chat service, as far as its own client needs it. */
export const chat: FastifyPluginAsync = async (server) => {
  const sockets = new WebSocketServer({ noServer: true });
  server.addHook('onClose', () => sockets.close());
  server.server.on('upgrade', (request, socket, head) => {
    const url = new URL(request.url ?? '', 'http://localhost');
    const { user_id } = JSON.parse(url.searchParams.get('json') ?? '{}') as { user_id?: string };
    const { chats, traffic } = worldOf(request);
    const { method = '', headers } = request;
    const call = { method, path: url.pathname, query: url.search, headers, body: null };
    if (url.pathname !== `${PATH}/connect` || !user_id || traffic.meet(call)) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) => {
      const error = chats.refuse(user_id, url.searchParams.get('authorization') ?? '');
      if (error) {
        client.send(JSON.stringify({ error }));
        client.close();
        return;
      }
      const connection_id = chats.connect(
        user_id,
        (event) => client.send(JSON.stringify(event)),
        () => client.terminate(),
      );
      // The client counts as connected after the first, and asks for another one every 25 seconds.
      const sayHealthy = () => {
        // Without its lists the client fails at the first message.
        const lists = { mutes: [], channel_mutes: [], blocked_user_ids: [], devices: [] };
        const me = { ...chats.userReply(user_id), total_unread_count: chats.unreadTotal(user_id), ...lists };
        client.send(JSON.stringify({ type: 'health.check', connection_id, me, created_at: new Date() }));
      };
      sayHealthy();
      client.on('message', sayHealthy);
      client.on('close', () => chats.disconnect(connection_id));
    });
  });

  server.addHook<ChatCall>('preValidation', async ({ query, headers, world }, reply) => {
    const error = world.chats.refuse(query.user_id, headers.authorization);
    if (error) await reply.code(401).send(error);
  });

  server.get('/app', () => ({ app: { name: 'Orvel', ...UPLOADS }, ...done }));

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
      ...done,
    };
  });

  server.post<ChatCall & { Body: { cids: string[] } }>(
    '/channels/delete',
    ({ body, query, world: { chats } }) => {
      const ids = body.cids.map((cid) => cid.replace('messaging:', ''));
      for (const one of chats.of(query.user_id).filter(({ id }) => ids.includes(id))) chats.remove(one);
      return done;
    },
  );

  server.get<ChatCall>('/members', ({ query: { user_id, payload }, world: { chats } }, reply) => {
    const { id, filter_conditions, sort, limit = 100, offset = 0 } = readPayload(payload);
    const found = chats.of(user_id).find((one) => one.id === id);
    if (!found) return reply.code(404).send(refusal(404, 16, 'There is no such chat.'));
    const members = found.members.map((member) => chats.memberReply(found, member));
    const fitting = members.filter(({ user }) => fits(user, filter_conditions ?? {}));
    return { members: sorted(fitting, sort).slice(offset, offset + limit), ...done };
  });

  server.get<ChatCall>('/users', ({ query, world: { chats } }) => {
    const { filter_conditions, sort, limit = 30, offset = 0 } = readPayload(query.payload);
    const found = chats.users().filter((user) => fits(user, filter_conditions ?? {}));
    return { users: sorted(found, sort).slice(offset, offset + limit), ...done };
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
    return { results, ...(found.length > end && { next: String(end) }), ...done };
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
    return { ...chats.reply(found, pageOf(found, body.messages), user_id), ...done };
  });

  await server.register(messages, { prefix: '/messages/:id' });

  await server.register(
    async (inChat) => {
      inChat.addHook<ChatCall>('preHandler', async (request, reply) => {
        const { params, query, world } = request;
        const found = world.chats.of(query.user_id).find(({ id }) => id === params.id);
        if (!found) return reply.code(404).send(refusal(404, 16, 'There is no such chat.'));
        request.chat = found;
      });

      inChat.patch<ChatCall & { Body: { set: Pick<Chat, 'name' | 'image'> } }>(
        '',
        ({ body, chat, query: { user_id }, world: { chats } }, reply) => {
          if (chat.owner !== user_id)
            return reply.code(403).send(refusal(403, 17, 'Only the owner changes a group.'));
          chats.change(chat, body.set, user_id);
          return { channel: chats.channelReply(chat, user_id), ...done };
        },
      );

      inChat.post<ChatCall & { Body: Changes }>(
        '',
        ({ body, chat, query: { user_id }, world: { chats } }, reply) => {
          const { add_members = [], remove_members = [], message } = body;
          const isLeaving = !add_members.length && remove_members.join() === user_id;
          if (chat.owner !== user_id && !isLeaving)
            return reply.code(403).send(refusal(403, 17, 'Only the owner changes who is in a group.'));
          chats.addMembers(
            chat,
            add_members.map((member) => (typeof member === 'string' ? member : member.user_id)),
          );
          if (message) chats.write(chat, { text: message.text, author: user_id, isSystem: true });
          chats.removeMembers(chat, remove_members);
          const members = chat.members.map((member) => chats.memberReply(chat, member));
          return { channel: chats.channelReply(chat, user_id), members, ...done };
        },
      );

      inChat.post<ChatCall & { Body: { message: MessageBody } }>(
        '/message',
        ({ body: { message }, chat, query: { user_id }, world: { chats } }, reply) => {
          const { id, text = '', attachments = [], mentioned_users, parent_id, quoted_message_id } = message;
          if (id && chats.hasMessage(id))
            return reply.code(400).send(refusal(400, 4, `A message with ID ${id} already exists`));
          if (!text.trim() && !attachments.length)
            return reply.code(400).send(refusal(400, 4, 'The message is empty.'));
          const gif = text.startsWith('/giphy') && findGif(text.slice(6));
          const written = chats.write(chat, {
            ...(id && { id }),
            text: gif ? '' : text,
            author: user_id,
            attachments: gif ? [gif] : attachments,
            mentions: mentioned_users ?? [],
            parentId: parent_id,
            quotedId: quoted_message_id,
          });
          return { message: chats.messageReply(chat, written, user_id), ...done };
        },
      );

      inChat.post<ChatCall>('/read', ({ chat, query, world }) => {
        world.chats.read(chat, query.user_id);
        return done;
      });

      inChat.post<ChatCall & { Body: { message_id: string } }>('/unread', ({ body, chat, query, world }) => {
        world.chats.markUnread(chat, query.user_id, body.message_id);
        return done;
      });

      inChat.post<ChatCall & { Body: { event: { type: string } } }>(
        '/event',
        ({ body, chat, query, world: { chats } }) => {
          chats.tell(chat, { ...body.event, user: chats.userReply(query.user_id) });
          return done;
        },
      );

      for (const [kind, limits] of [
        ['image', UPLOADS.image_upload_config],
        ['file', UPLOADS.file_upload_config],
      ] as const) {
        inChat.post<ChatCall & { Body: { file: File } }>(
          `/${kind}`,
          { bodyLimit: 110_000_000 },
          ({ body: { file }, world }, reply) => {
            const isBlocked = limits.blocked_file_extensions.some((end) =>
              file.name.toLowerCase().endsWith(end),
            );
            if (isBlocked || file.size > limits.size_limit)
              return reply
                .code(413)
                .send(refusal(413, 22, 'The file is too large, or of a kind that is blocked.'));
            return { file: keepUpload(file, world).url, ...done };
          },
        );
      }
    },
    { prefix: '/channels/messaging/:id' },
  );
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
