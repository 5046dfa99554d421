import { TestBed } from '@angular/core/testing';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import type { AssistantMessage } from '../conversation/conversation.models';
import {
  conversationReply,
  findAssistantCall,
  messageReply,
  provideAssistantServer,
  sendPieces,
} from '../testing';
import { ConversationType, FeedbackType } from '../vocabulary';
import { AiProvider } from './ai-provider';
import { ChatbotService } from './chatbot.service';

const PATH = '/assistant-streaming';
const CONTEXT = { payload: [12], description: 'Guests a day', role: 'manager', language: 'en' };

describe('the conversation of a panel', () => {
  let chatbot: ChatbotService;
  let messages: AssistantMessage[];
  let waiting: AssistantMessage | undefined;

  const shown = () => messages.filter(({ hidden }) => !hidden).map(({ text }) => text);
  const settle = (ms = 40) => vi.advanceTimersByTimeAsync(ms);
  const refuse = (path: string) =>
    findAssistantCall(path).flush(null, { status: 500, statusText: 'Refused' });

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockReturnValue();
    const configuration = { provide: ASSISTANT_CONFIGURATION, useValue: { app: 'orvelpavo' } };
    TestBed.configureTestingModule({
      providers: [provideAssistantServer(), configuration, AiProvider, ChatbotService],
    });
    chatbot = TestBed.inject(ChatbotService);
    chatbot.messages$.subscribe((list) => (messages = list));
    chatbot.waiting$.subscribe((message) => (waiting = message));
  });

  it('shows an answer while it grows, and asks on in the conversation that it belongs to', async () => {
    chatbot.sendUserMessage('How do I close the till?');
    const call = findAssistantCall(PATH);
    expect(call.request.body).toMatchObject({
      currentProduct: 'orvelpavo',
      question: 'How do I close the till?',
    });
    expect(shown()).toEqual(['How do I close the till?']);
    await settle(400);
    expect(shown()).toEqual(['How do I close the till?', '']);
    sendPieces(call, '{"id":17,"response":"Count"}');
    findAssistantCall('/messages/17').flush(messageReply({ id: 17, conversationId: 4 }));
    sendPieces(call, '{"id":17,"response":"Count the"}', '{"id":17,"response":"Count the cash"}');
    await settle(40);
    expect(shown()[1]).toBe('Count the cash');
    expect(waiting).toBeDefined();
    call.flush('');
    await settle();
    expect(waiting).toBeUndefined();

    chatbot.sendUserMessage('And then?');
    const next = findAssistantCall(PATH);
    expect(next.request.body.conversationId).toBe(4);
    sendPieces(next, '{"id":18,"response":"Lock it"}');
    next.flush('');
    await settle(400);
    chatbot.sendUserMessage('And the key?'); // the record of the last answer is still on its way
    expect(findAssistantCall(PATH).request.body.conversationId).toBe(4);
    chatbot.startEmptyChat();
    findAssistantCall('/messages/18').flush(messageReply({ id: 18, conversationId: 4 }));
    await settle();
    chatbot.sendUserMessage('Who is on shift?');
    expect(findAssistantCall(PATH).request.body.conversationId).toBeUndefined();
  });

  it('keeps an answer whose record is missing, and asks on when that has been found after all', async () => {
    chatbot.sendUserMessage('How do I close the till?');
    const call = findAssistantCall(PATH);
    sendPieces(call, '{"id":17,"response":"Count the cash"}');
    refuse('/messages/17');
    call.flush('');
    await settle(400);
    expect(shown()[1]).toBe('Count the cash');
    expect(waiting).toBeUndefined();
    const feedback = { feedbackType: FeedbackType.Like };
    chatbot.changeMessage(17, { feedback });

    chatbot.sendUserMessage('And then?');
    findAssistantCall('/messages/17').flush(messageReply({ id: 17, conversationId: 4 }));
    await settle();
    expect(findAssistantCall(PATH).request.body.conversationId).toBe(4);
    expect(messages[1]).toMatchObject({ text: 'Count the cash', feedback });
  });

  it('shows a quick refusal, and takes the next question', async () => {
    chatbot.sendUserMessage('How do I close the till?');
    await settle(380);
    refuse(PATH);
    await settle(100);
    expect(shown()[1]).toBe('Unexpected error');
    expect(waiting).toBeUndefined();
    chatbot.resendMessage(messages[1]);
    chatbot.resendMessage(messages[1]); // by a second tap
    expect(findAssistantCall(PATH).request.body.question).toBe('How do I close the till?');
  });

  it('loads the stored conversation anew after a failure, but never over a question', async () => {
    const path = '/current-conversation';
    chatbot.initFullAssistant();
    refuse(path);
    await settle();
    chatbot.initFullAssistant();
    findAssistantCall(path).flush(conversationReply({ messages: [messageReply({ text: '' })] }));
    await settle();
    expect(shown()).toEqual(['Unexpected error']);
    chatbot.initFullAssistant();
    chatbot.startEmptyChat();
    chatbot.initFullAssistant();
    expect(() => findAssistantCall(path)).toThrow();
  });

  it('explains the figures of a page once it has told them', async () => {
    chatbot.init(ConversationType.SMART_ANALYSIS);
    expect(waiting).toBeDefined();
    chatbot.setSmartContext(CONTEXT);
    const call = findAssistantCall('/smartanalysis-streaming');
    expect(call.request.body).toEqual({ app: 'orvelpavo', input: '', ...CONTEXT });
    sendPieces(call, '{"response":"Quiet"}');
    call.flush('');
    await settle();
    expect(shown()).toEqual(['Quiet']);
    expect(waiting).toBeUndefined();
  });

  it('tells what an agent is doing until it answers', async () => {
    const activities: (string | undefined)[] = [];
    chatbot.streamingInfo$.subscribe((event) => activities.push(event?.content));
    chatbot.setSmartContext({ ...CONTEXT, domain: 'guests' });
    chatbot.init(ConversationType.SMART_ANALYSIS);
    findAssistantCall('/smartanalysis-suggestions').flush('');
    await settle();
    chatbot.sendUserMessage('Why so few?');
    const call = findAssistantCall('/smartanalysis-agents');
    sendPieces(call, '{"type":"tool_call"}{"type":"tool_result"}{"type":"final_response","content":"Rain"}');
    call.flush('');
    await settle(400);
    expect(activities).toEqual([undefined, 'Calling tool...', 'Processing tool result...', undefined]);
    expect(shown().at(-1)).toBe('Rain');
  });
});
