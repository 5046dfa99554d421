import { TestBed } from '@angular/core/testing';
import { filter, firstValueFrom } from 'rxjs';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import type { AssistantMessage } from '../conversation/conversation.models';
import { conversationReply, findAssistantCall, messageReply, provideAssistantServer } from '../testing';
import { provideAssistantTranslations } from '../translations';
import { ChatbotChatLineGroupSystemComponent } from './chatbot-chat-line-group-system.component';

describe('an answer', () => {
  let element: HTMLElement;
  let messages: AssistantMessage[];

  /** Shows the last message of a stored conversation, and each of its changes. */
  async function show(reply: object) {
    const configuration = { provide: ASSISTANT_CONFIGURATION, useValue: { app: 'orvelpavo' } };
    TestBed.configureTestingModule({
      providers: [
        provideAssistantServer(),
        provideAssistantTranslations(),
        configuration,
        AiProvider,
        ChatbotService,
      ],
    });
    const chatbot = TestBed.inject(ChatbotService);
    chatbot.initFullAssistant();
    findAssistantCall('/current-conversation').flush(conversationReply({ messages: [messageReply(reply)] }));
    await firstValueFrom(chatbot.messages$.pipe(filter(({ length }) => length > 0)));
    const fixture = TestBed.createComponent(ChatbotChatLineGroupSystemComponent);
    fixture.componentRef.setInput('last', true);
    chatbot.messages$.subscribe((list) => {
      messages = list;
      fixture.componentRef.setInput('message', list[0]);
    });
    element = fixture.nativeElement;
    await vi.waitFor(() => expect(element.textContent).toContain('Oskel Assistant'));
  }
  const button = (name: string) => element.querySelector<HTMLElement>(`button[aria-label="${name}"]`);

  /** A slow phone draws nothing in between. */
  function doubleClick(name: string) {
    button(name)!.click();
    button(name)!.click();
  }

  it('takes its thanks back when the service has not got the feedback', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    await show({ id: 17 });
    doubleClick('Not useful');
    await vi.waitFor(() => expect(element.textContent).toContain('Thanks for your feedback'));
    expect(button('Useful')).toBeNull();
    findAssistantCall('/messages/17/feedback').flush(null, { status: 500, statusText: 'Broken' });
    await vi.waitFor(() => expect(button('Useful')).not.toBeNull());
    expect(element.textContent).not.toContain('Thanks');
  });

  it('asks what it suggests, once', async () => {
    const suggestions = [
      { label: 'Alarm', value: 'What if the alarm goes off?', selected: false },
      { label: 'Keys', value: 'Who has the keys?', selected: false },
    ];
    await show({ suggestions });
    doubleClick('Alarm');
    expect(findAssistantCall('/assistant-streaming').request.body.question).toBe(suggestions[0].value);
    await vi.waitFor(() => expect(button('Alarm')!.getAttribute('aria-pressed')).toBe('true'));
    button('Keys')!.click();
    expect(messages.map(({ text }) => text)).toEqual(['Count the cash first.', suggestions[0].value, '']);
  });

  it('does without what a stored message lacks', async () => {
    await show({ id: 0, createdAt: null });
    expect(element.querySelector('time')).toBeNull();
    expect(button('Copy')).not.toBeNull();
    expect(button('Useful')).toBeNull();
  });
});
