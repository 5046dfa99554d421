import { TestBed } from '@angular/core/testing';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import { provideAssistantServer } from '../testing';
import { provideAssistantTranslations } from '../translations';
import { ChatbotChatFooterComponent } from './chatbot-chat-footer.component';

it.each([
  { holder: 'qzv-ai-full-assistant-button', takesFocus: true },
  { holder: 'input', takesFocus: false },
])(
  'takes the focus from $holder when the conversation arrives: $takesFocus',
  async ({ holder, takesFocus }) => {
    TestBed.configureTestingModule({
      providers: [
        provideAssistantServer(),
        provideAssistantTranslations(),
        { provide: ASSISTANT_CONFIGURATION, useValue: { app: 'orvelpavo' } },
        AiProvider,
        ChatbotService,
      ],
    });
    const fixture = TestBed.createComponent(ChatbotChatFooterComponent);
    fixture.componentRef.setInput('disabled', true);
    await fixture.whenStable();
    const other = document.createElement(holder);
    other.tabIndex = 0;
    document.body.append(other);
    onTestFinished(() => other.remove());
    other.focus();

    fixture.componentRef.setInput('disabled', false);
    await fixture.whenStable();
    await new Promise((resolve) => setTimeout(resolve)); // the focus follows a moment later
    expect(document.activeElement).toBe(takesFocus ? fixture.nativeElement.querySelector('textarea') : other);
  },
);
