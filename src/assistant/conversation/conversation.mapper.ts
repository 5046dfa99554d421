import { Injectable, inject } from '@angular/core';
import type { ConversationDTO } from '../service/records';
import { ConversationType } from '../vocabulary';
import type { AssistantConversation } from './conversation.models';
import { MessageMapper } from './message.mapper';
import { readCode } from './read-code';

@Injectable({ providedIn: 'root' })
export class ConversationMapper {
  private readonly messageMapper = inject(MessageMapper);

  map({ id, title, updatedAt, type, messages }: ConversationDTO): AssistantConversation {
    return {
      type: readCode(ConversationType, type, 'type value'),
      id: id || undefined,
      title,
      updatedAt: new Date(updatedAt ?? ''),
      messages: messages?.map((message) => this.messageMapper.map(message)) ?? [],
    };
  }
}
