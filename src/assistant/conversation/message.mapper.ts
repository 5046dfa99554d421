import { Injectable } from '@angular/core';
import type {
  AssistantResponseDTO,
  AttachmentDTO,
  FeedbackDTO,
  MessageDTO,
  MessageSourceDTO,
  SuggestionDTO,
} from '../service/records';
import {
  FeedbackType,
  MessageAttachmentType,
  MessageInteractionSource,
  MessageInteractionType,
  MessageRole,
  MessageSourceType,
  MessageTool,
} from '../vocabulary';
import type {
  AssistantMessage,
  MessageAttachment,
  MessageFeedback,
  MessageSource,
  MessageSuggestion,
} from './conversation.models';
import { readCode } from './read-code';

const SOURCE_TITLES: Record<MessageSourceType, string> = {
  [MessageSourceType.KNOWLEDGE_BASE]: 'empty_state.cards.orvel_kb.short_title',
  [MessageSourceType.INTERNAL_PROCEDURES]: 'empty_state.cards.client_kb.title',
  [MessageSourceType.HOSPITALITY_KNOWLEDGE]: 'empty_state.cards.hospitality_kb.short_title',
  [MessageSourceType.TAKE_ME_TO]: 'empty_state.cards.take_me_to.title',
  [MessageSourceType.UNKNOWN]: 'Title not found',
};

/** A stored message. */
@Injectable({ providedIn: 'root' })
export class MessageMapper {
  map(reply: MessageDTO): AssistantMessage {
    if (!reply.product) throw new Error(`Invalid product value: ${reply.product}`);
    return {
      product: reply.product,
      role: readCode(MessageRole, reply.role, 'role value'),
      interactionType: readCode(MessageInteractionType, reply.interactionType, 'interactionType value'),
      internalTool: readCode(MessageTool, reply.internalTool, 'messageTool value'),
      interactionSource: readCode(
        MessageInteractionSource,
        reply.interactionSource,
        'interactionSource value',
      ),
      id: reply.id || undefined,
      conversationId: reply.conversationId || undefined,
      text: reply.text ?? '',
      createdAt: new Date(reply.createdAt ?? ''),
      feedback: reply.feedback ? toFeedback(reply.feedback) : undefined,
      suggestions: reply.suggestions?.map(toStoredSuggestion),
      attachments: reply.attachments?.map(toAttachment),
    };
  }
}

/** An answer that comes in one piece. */
@Injectable({ providedIn: 'root' })
export class AssistantResponseMapper {
  private readonly messageMapper = new MessageMapper();

  map({ output }: AssistantResponseDTO): AssistantMessage {
    if (!output) throw new Error('Invalid output value');
    return this.messageMapper.map({ ...output, feedback: null });
  }
}

export const toFeedback = ({ feedbackType }: FeedbackDTO): MessageFeedback => ({
  feedbackType: readCode(FeedbackType, feedbackType, 'feedbackType value'),
});

const toStoredSuggestion = ({ label, value, selected }: SuggestionDTO): MessageSuggestion => ({
  label,
  value,
  selected: selected ?? false,
});

export const toAttachment = ({ id, name, url, format, type }: AttachmentDTO): MessageAttachment => ({
  id: id || undefined,
  name,
  url,
  format,
  type: readCode(MessageAttachmentType, type, 'attachment type'),
});

export function toSource(reply: MessageSourceDTO): MessageSource {
  const type = readCode(MessageSourceType, reply.type, 'source type');
  return { type, title: SOURCE_TITLES[type], extra: reply.meta ?? [] };
}
