import type { FastifyPluginAsync } from 'fastify';
import { newMessage, type Chat, type ChatMessage } from '../data/chats.ts';
import { keepUpload } from '../documents/documents.ts';
import { findGif } from '../gifs/gifs.ts';
import { refusal, type ChatCall } from './chats.ts';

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

/** Stops a message, as the operator's own list of words does. */
const FILTERED_WORD = '!refuse';

export const UPLOADS = {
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

/** What its members can do with one chat. */
export const oneChat: FastifyPluginAsync = async (server) => {
  server.addHook<ChatCall>('preHandler', async (request, reply) => {
    const { params, query, world } = request;
    const found = world.chats.of(query.user_id).find(({ id }) => id === params.id);
    if (!found) return reply.code(404).send(refusal(404, 16, 'There is no such chat.'));
    request.chat = found;
  });

  server.patch<ChatCall & { Body: { set: Pick<Chat, 'name' | 'image'> } }>(
    '',
    ({ body, chat, query: { user_id }, world: { chats } }, reply) => {
      if (chat.owner !== user_id)
        return reply.code(403).send(refusal(403, 17, 'Only the owner changes a group.'));
      chats.change(chat, body.set, user_id);
      return { channel: chats.channelReply(chat, user_id) };
    },
  );

  server.post<ChatCall & { Body: Changes }>(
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
      return { channel: chats.channelReply(chat, user_id), members };
    },
  );

  server.post<ChatCall & { Body: { message: MessageBody } }>(
    '/message',
    ({ body: { message }, chat, query: { user_id }, world: { chats } }, reply) => {
      const { id, text = '', attachments = [], mentioned_users, parent_id, quoted_message_id } = message;
      if (id && chats.hasMessage(id))
        return reply.code(400).send(refusal(400, 4, `A message with ID ${id} already exists`));
      if (!text.trim() && !attachments.length)
        return reply.code(400).send(refusal(400, 4, 'The message is empty.'));
      const content = {
        ...(id && { id }),
        text,
        author: user_id,
        attachments,
        mentions: mentioned_users ?? [],
        parentId: parent_id,
        quotedId: quoted_message_id,
      };
      if (text.startsWith('/giphy'))
        return {
          message: chats.preview(chat, { ...content, text: '', attachments: [findGif(text.slice(6))] }),
        };
      // Neither is a refusal, as far as the status goes. Nobody else hears of them.
      if (text.startsWith('/') || text.includes(FILTERED_WORD)) {
        const refused = chats.messageReply(chat, newMessage({ ...content, text: 'Not allowed.' }), user_id);
        return { message: { ...refused, type: 'error' } };
      }
      return { message: chats.messageReply(chat, chats.write(chat, content), user_id) };
    },
  );

  server.post<ChatCall>('/read', ({ chat, query, world }) => {
    world.chats.read(chat, query.user_id);
    return {};
  });

  server.post<ChatCall & { Body: { message_id: string } }>('/unread', ({ body, chat, query, world }) => {
    world.chats.markUnread(chat, query.user_id, body.message_id);
    return {};
  });

  server.post<ChatCall & { Body: { event: { type: string } } }>(
    '/event',
    ({ body, chat, query, world: { chats } }) => {
      chats.tell(chat, { ...body.event, user: chats.userReply(query.user_id) });
      return {};
    },
  );

  for (const [kind, limits] of [
    ['image', UPLOADS.image_upload_config],
    ['file', UPLOADS.file_upload_config],
  ] as const) {
    server.post<ChatCall & { Body: { file: File } }>(
      `/${kind}`,
      { bodyLimit: 110_000_000 },
      ({ body: { file }, world }, reply) => {
        const isBlocked = limits.blocked_file_extensions.some((end) => file.name.toLowerCase().endsWith(end));
        if (isBlocked || file.size > limits.size_limit)
          return reply
            .code(413)
            .send(refusal(413, 22, 'The file is too large, or of a kind that is blocked.'));
        return { file: keepUpload(file, world).url };
      },
    );
  }
};
