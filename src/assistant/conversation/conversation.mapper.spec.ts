import { TestBed } from '@angular/core/testing';
import { conversationReply, messageReply } from '../testing';
import { ConversationMapper } from './conversation.mapper';

const map = (reply: object) => TestBed.inject(ConversationMapper).map(conversationReply(reply));

it('reads a conversation with messages of any product', () => {
  const [message] = map({
    messages: [messageReply({ id: 0, product: 'tableplan', feedback: null })],
  }).messages;
  expect(message).toMatchObject({ product: 'tableplan', id: undefined, feedback: undefined });
  expect(map({ messages: null }).messages).toEqual([]);
});

it.each([
  { message: { product: '' }, error: 'Invalid product value: ' },
  { message: { role: 'guest' }, error: 'Invalid role value: guest' },
  { message: { interactionType: 'film' }, error: 'Invalid interactionType value: film' },
  { message: { internalTool: undefined }, error: 'Invalid messageTool value: undefined' },
  {
    message: { internalTool: 'business_information' },
    error: 'Invalid messageTool value: business_information',
  },
  { message: { interactionSource: null }, error: 'Invalid interactionSource value: null' },
  { message: { feedback: { feedbackType: 'meh' } }, error: 'Invalid feedbackType value: meh' },
  { message: { attachments: [{ type: 'film' }] }, error: 'Invalid attachment type: film' },
])(
  'refuses a conversation with a message of which it would understand only half: $error',
  ({ message, error }) => {
    expect(() => map({ messages: [messageReply({}), messageReply(message)] })).toThrow(error);
  },
);
