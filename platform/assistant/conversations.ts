import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import type { Answer, Conversation, Interaction, Message } from '../data/assistant.ts';
import { withFields } from '../input.ts';

export interface Question {
  /** Empty when a page opens its analysis before anybody has asked. */
  text: string;
  product: string;
  conversationId?: number | undefined;
  type: Conversation['type'];
  title: string;
}

const numbered = <Item>(items: Item[]) => items.map((item, index) => ({ id: index + 1, ...item }));

/** The conversation that a question goes on with, or a new one; none when it isn't the user's. */
function conversationFor({ conversationId, type, title }: Question, { user, world }: FastifyRequest) {
  const { conversations } = world.data;
  if (conversationId)
    return conversations.find(({ id, owner }) => id === conversationId && owner === user.id);
  const id = conversations.length + 1;
  const conversation: Conversation = { id, owner: user.id, title, type, updatedAt: '', messages: [] };
  conversations.push(conversation);
  return conversation;
}

/**
 * Keeps a question and its answer, and gives the answer's record. That is whole before the first word goes out: whoever
 * loses the connection finds it in the conversation.
 */
export function keep(question: Question, answer: Answer, request: FastifyRequest): Message | undefined {
  const conversation = conversationFor(question, request);
  if (!conversation) return undefined;
  const add = (details: Pick<Message, 'text' | 'role' | 'internalTool'> & Partial<Message>) => {
    const message: Message = {
      id: request.world.data.conversations.flatMap(({ messages }) => messages).length + 1,
      conversationId: conversation.id,
      createdAt: new Date().toISOString(),
      product: question.product,
      interactionType: 'text',
      interactionSource: 'text',
      ...details,
    };
    conversation.messages.push(message);
    conversation.updatedAt = message.createdAt;
    return message;
  };

  if (question.text) add({ text: question.text, role: 'user', internalTool: 'assistant' });
  const { text, tool, attachments, suggestions } = answer;
  return add({
    text,
    role: 'ai',
    internalTool: tool,
    ...(attachments && { attachments: numbered(attachments) }),
    ...(suggestions && {
      suggestions: numbered(suggestions.map((suggestion) => ({ ...suggestion, selected: false }))),
    }),
  });
}

/** Only while an answer arrives do its suggestions have numbers. */
const messageReply = ({ suggestions, ...message }: Message) => ({
  ...message,
  ...(suggestions && {
    suggestions: suggestions.map(({ label, value, selected }) => ({ label, value, selected })),
  }),
});

interface ForMessage {
  Params: { id: string };
}

/** What has been asked and answered, and what people think of it. */
export const conversations: FastifyPluginAsync = async (server) => {
  const messageOf = ({ params, user, world }: FastifyRequest<ForMessage>) =>
    world.data.conversations
      .filter(({ owner }) => owner === user.id)
      .flatMap(({ messages }) => messages)
      .find(({ id }) => String(id) === params.id);
  const noMessage = { detail: 'No such message.' };

  server.get('/current-conversation', ({ user, world }) => {
    const current = world.data.conversations.findLast(
      ({ owner, type }) => owner === user.id && type === 'assistant',
    );
    if (!current) return { id: 0, title: '', updatedAt: new Date().toISOString(), type: 'assistant' };
    const { id, title, updatedAt, type, messages } = current;
    return { id, title, updatedAt, type, messages: messages.map(messageReply) };
  });

  server.get<ForMessage>('/messages/:id', (request, reply) => {
    const message = messageOf(request);
    return message ? messageReply(message) : reply.code(404).send(noMessage);
  });

  server.post<ForMessage & { Body: { feedbackType: string } }>(
    '/messages/:id/feedback',
    withFields({ feedbackType: 'string' }),
    (request, reply) => {
      const message = messageOf(request);
      if (message?.role !== 'ai') return reply.code(404).send(noMessage);
      const { feedbackType } = request.body;
      if (!['like', 'dislike'].includes(feedbackType))
        return reply.code(422).send({ detail: 'People like an answer, or they don’t.' });
      return (message.feedback = { feedbackType });
    },
  );

  server.post<ForMessage & { Body: Pick<Interaction, 'interactionType' | 'attachmentId'> }>(
    '/messages/:id/interaction',
    withFields({ interactionType: 'string', attachmentId: 'number' }),
    (request, reply) => {
      const { interactionType, attachmentId } = request.body;
      const message = messageOf(request);
      if (!message?.attachments?.some(({ id }) => id === attachmentId))
        return reply.code(404).send({ detail: 'No such attachment.' });
      const { interactions } = request.world.data;
      const interaction = {
        id: interactions.length + 1,
        interactionType,
        attachmentId,
        messageId: message.id,
      };
      interactions.push(interaction);
      return interaction;
    },
  );

  server.put<{ Params: { id: string; suggestionId: string }; Body: { selected: boolean } }>(
    '/messages/:id/suggestion/:suggestionId/selected',
    withFields({ selected: 'boolean' }),
    (request, reply) => {
      const { params, body } = request;
      const suggestion = messageOf(request)?.suggestions?.find(
        ({ id }) => String(id) === params.suggestionId,
      );
      if (!suggestion) return reply.code(404).send({ detail: 'No such suggestion.' });
      suggestion.selected = body.selected;
      return { label: suggestion.label, value: suggestion.value, selected: suggestion.selected };
    },
  );
};
