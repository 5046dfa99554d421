import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AssistantMessage } from '../conversation/conversation.models';
import { PageLanguageDirective } from '../page-language.directive';
import { ChatbotChatLineBoxComponent } from './chatbot-chat-line-box.component';
import { ChatbotChatLineGroupComponent } from './chatbot-chat-line-group.component';

@Component({
  selector: 'qzv-ai-chatbot-chat-line-group-user',
  imports: [ChatbotChatLineBoxComponent, ChatbotChatLineGroupComponent, PageLanguageDirective, TranslatePipe],
  template: `
    <qzv-ai-chatbot-chat-line-group dateFormat="dd/MM/yyyy HH:mm" [date]="message().createdAt">
      <span avatar class="unseen">{{ 'globals.you' | translate }}</span>
      <qzv-ai-chatbot-chat-line-box qzvAiPageLanguage side="right">{{
        message().text
      }}</qzv-ai-chatbot-chat-line-box>
    </qzv-ai-chatbot-chat-line-group>
  `,
  styles: `
    :host {
      display: grid;
      justify-content: end;
      justify-items: end;
      padding-inline-start: 8%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotChatLineGroupUserComponent {
  readonly message = input.required<AssistantMessage>();
}
