import { TestBed } from '@angular/core/testing';
import { AiProvider } from '../answers/ai-provider';
import { provideAssistantServer } from '../testing';
import { provideAssistantTranslations } from '../translations';
import { ChatbotChatAttachmentComponent } from './chatbot-chat-attachment.component';

it.each([
  { url: 'https://help.example/till', address: 'https://help.example/till' },
  { url: '/schedule', address: `${location.origin}/schedule` },
  { url: '/schedule', internalTool: 'take_me_to', address: `${location.origin}/schedule` },
  { url: 'javascript:alert(1)', address: undefined },
  { url: 'javascript:alert(1)', internalTool: 'take_me_to', address: undefined },
  { url: 'https://help.example/till', type: 'file', address: undefined },
  { url: 'https://help.example/till', internalTool: 'unknown', address: undefined },
])(
  'leads from $url of the tool $internalTool to $address',
  async ({ address, internalTool, ...attachment }) => {
    TestBed.configureTestingModule({
      providers: [provideAssistantServer(), provideAssistantTranslations(), AiProvider],
    });
    const fixture = TestBed.createComponent(ChatbotChatAttachmentComponent);
    fixture.componentRef.setInput('attachment', { type: 'link', name: '', ...attachment });
    fixture.componentRef.setInput('internalTool', internalTool);
    await fixture.whenStable();
    const link = (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('[data-url]');
    expect(link?.dataset.url).toBe(address);
  },
);
