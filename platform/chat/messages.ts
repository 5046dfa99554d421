import type { FastifyPluginAsync } from 'fastify';
import { linkPreviews, type ChatMessage } from '../data/chats.ts';
import { refusal, type ChatCall } from './chats.ts';

interface Edit {
  text?: string;
  attachments?: ChatMessage['attachments'];
  mentioned_users?: (string | { id: string })[];
}

/** What can be done with one message. */
export const messages: FastifyPluginAsync = async (server) => {
  server.addHook<ChatCall>('preHandler', async (request, reply) => {
    const found = request.world.chats.findMessage(request.params.id, request.query.user_id);
    if (!found) return reply.code(404).send(refusal(404, 16, 'There is no such message.'));
    Object.assign(request, found);
  });

  server.get<ChatCall>('', ({ chat, message, query: { user_id }, world: { chats } }) => ({
    message: chats.messageReply(chat, message, user_id),
  }));

  server.post<ChatCall>('/action', ({ chat, params: { id }, query: { user_id }, world: { chats } }) => ({
    message: chats.messageReply(chat, chats.confirm(id), user_id),
  }));

  server.post<ChatCall & { Body: { message: Edit } }>(
    '',
    ({ body, chat, message, query: { user_id }, world: { chats } }, reply) => {
      if (message.author !== user_id) return reply.code(403).send(refusal(403, 17, 'That is another’s.'));
      const { text, attachments, mentioned_users } = body.message;
      message.text = text ?? message.text;
      if (attachments) message.attachments = [...attachments, ...linkPreviews(message.text)];
      message.mentions = mentioned_users?.map((user) => (typeof user === 'string' ? user : user.id)) ?? [];
      message.editedAt = new Date().toISOString();
      chats.tellOf(chat, message, 'message.updated', user_id);
      return { message: chats.messageReply(chat, message, user_id) };
    },
  );

  server.put<ChatCall & { Body: { set?: { pinned?: boolean } } }>(
    '',
    ({ body, chat, message, query: { user_id }, world: { chats } }) => {
      message.pinned = body.set?.pinned ? { at: new Date().toISOString(), by: user_id } : undefined;
      chats.tellOf(chat, message, 'message.updated', user_id);
      return { message: chats.messageReply(chat, message, user_id) };
    },
  );

  server.delete<ChatCall>('', ({ chat, message, query: { user_id }, world: { chats } }, reply) => {
    if (message.author !== user_id) return reply.code(403).send(refusal(403, 17, 'That is another’s.'));
    message.deletedAt = new Date().toISOString();
    message.pinned = undefined;
    chats.tellOf(chat, message, 'message.deleted', user_id);
    return { message: chats.messageReply(chat, message, user_id) };
  });

  server.post<ChatCall & { Body: { reaction: { type: string }; enforce_unique?: boolean } }>(
    '/reaction',
    ({ body, chat, message, query: { user_id }, world: { chats } }) => {
      const { type } = body.reaction;
      message.reactions = message.reactions.filter(
        (one) => one.user !== user_id || (one.type !== type && !body.enforce_unique),
      );
      const createdAt = new Date().toISOString();
      message.reactions.push({ type, user: user_id, createdAt });
      const reaction = reactionReply(type, user_id, message.id, createdAt);
      chats.tellOf(chat, message, 'reaction.new', user_id, { reaction });
      return { message: chats.messageReply(chat, message, user_id), reaction };
    },
  );

  server.delete<ChatCall & { Params: { type: string } }>(
    '/reaction/:type',
    ({ chat, message, params: { type }, query: { user_id }, world: { chats } }) => {
      message.reactions = message.reactions.filter((one) => one.user !== user_id || one.type !== type);
      const reaction = reactionReply(type, user_id, message.id, new Date().toISOString());
      chats.tellOf(chat, message, 'reaction.deleted', user_id, { reaction });
      return { message: chats.messageReply(chat, message, user_id), reaction };
    },
  );

  server.get<ChatCall & { Querystring: { limit?: string; id_lt?: string } }>(
    '/replies',
    ({ chat, message, query: { id_lt, limit = '50', user_id }, world: { chats } }) => {
      const answers = chat.messages.filter(({ parentId }) => parentId === message.id);
      const end = answers.findIndex(({ id }) => id === id_lt);
      return {
        messages: (end < 0 ? answers : answers.slice(0, end))
          .slice(-Number(limit))
          .map((one) => chats.messageReply(chat, one, user_id)),
      };
    },
  );
};

const reactionReply = (type: string, user_id: string, message_id: string, created_at: string) => ({
  type,
  score: 1,
  user_id,
  user: { id: user_id },
  message_id,
  created_at,
});
