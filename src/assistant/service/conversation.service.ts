import { Injectable } from '@angular/core';
import type { ConversationDTO } from './records';
import { ServiceClient } from './service-client';

@Injectable({ providedIn: 'root' })
export class ConversationService extends ServiceClient {
  readonly getCurrentConversationMessagesCurrentConversationGet = this.plainOperation<ConversationDTO>(
    'getCurrentConversationMessagesCurrentConversationGet',
    'GET',
    '/current-conversation',
  );

  readonly getConversationsConversationsGet = this.plainOperation<unknown>(
    'getConversationsConversationsGet',
    'GET',
    '/conversations',
  );
}
