import type { ConversationDTO, MessageDTO } from '../service/records';

export const messageReply = (fields: object): MessageDTO => ({
  id: 17,
  conversationId: 4,
  text: 'Count the cash first.',
  createdAt: '2026-05-01T10:00:00Z',
  product: 'orvelpavo',
  role: 'ai',
  internalTool: 'assistant',
  interactionType: 'text',
  interactionSource: 'text',
  ...fields,
});

export const conversationReply = (fields: object): ConversationDTO => ({
  id: 4,
  title: 'Closing the till',
  updatedAt: '2026-05-01T10:00:00Z',
  type: 'assistant',
  ...fields,
});
