import { Injectable } from '@angular/core';
import type {
  FeedbackDTO,
  InteractionDTO,
  MessageDTO,
  MessageFeedbackBody,
  MessageInteractionBody,
  MessageSuggestionSelectedBody,
  SuggestionDTO,
} from './records';
import { ServiceClient } from './service-client';

interface OfMessage {
  messageId: number;
}

@Injectable({ providedIn: 'root' })
export class AssistantMessageService extends ServiceClient {
  readonly getMessageMessagesMessageIdGet = this.operation<OfMessage, MessageDTO>(
    'getMessageMessagesMessageIdGet',
    'GET',
    '/messages/{messageId}',
  );

  readonly createMessageFeedbackMessagesMessageIdFeedbackPost = this.operation<
    OfMessage & { messageFeedbackBody: MessageFeedbackBody },
    FeedbackDTO
  >('createMessageFeedbackMessagesMessageIdFeedbackPost', 'POST', '/messages/{messageId}/feedback', {
    body: 'messageFeedbackBody',
  });

  readonly createMessageInteractionMessagesMessageIdInteractionPost = this.operation<
    OfMessage & { messageInteractionBody: MessageInteractionBody },
    InteractionDTO
  >('createMessageInteractionMessagesMessageIdInteractionPost', 'POST', '/messages/{messageId}/interaction', {
    body: 'messageInteractionBody',
  });

  readonly updateMessageSuggestionMessagesMessageIdSuggestionSuggestionIdSelectedPut = this.operation<
    OfMessage & { suggestionId: number; messageSuggestionSelectedBody: MessageSuggestionSelectedBody },
    SuggestionDTO
  >(
    'updateMessageSuggestionMessagesMessageIdSuggestionSuggestionIdSelectedPut',
    'PUT',
    '/messages/{messageId}/suggestion/{suggestionId}/selected',
    { body: 'messageSuggestionSelectedBody' },
  );
}
