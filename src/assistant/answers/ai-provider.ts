import { Injectable, inject } from '@angular/core';
import { Observable, catchError, firstValueFrom, map, of, timeout } from 'rxjs';
import { ConversationMapper } from '../conversation/conversation.mapper';
import type {
  AssistantConversation,
  AssistantMessage,
  MessageFeedback,
  MessageInteraction,
  SmartContext,
  Transcription,
} from '../conversation/conversation.models';
import { InteractionMapper, toInteractionBody } from '../conversation/interaction.mapper';
import { MessageMapper, toFeedback } from '../conversation/message.mapper';
import { AssistantMessageService } from '../service/assistant-message.service';
import { ConversationService } from '../service/conversation.service';
import type { SmartAnalysisAgenticBody, StreamingResponseDTO } from '../service/records';
import { UtilitiesService } from '../service/utilities.service';
import { FeedbackType, InteractionType, StreamingAgentResponseType } from '../vocabulary';
import { FetchEndpointsService, StreamError, UNEXPECTED_ERROR } from './fetch-endpoints.service';
import { StreamingAgentResponse, StreamingAgentResponseMapper } from './streaming-agent-response.mapper';
import { StreamingResponse, StreamingResponseMapper, toFailedResponse } from './streaming-response.mapper';

/** The field for the next question waits for as long as this. */
const TRANSCRIPTION_TIMEOUT = 60_000;

export interface SmartRequest extends SmartContext {
  app: string;
  conversationId?: number;
  input: string;
}

/** All that panels ask of the assistant's service. A question that fails is answered with the reason. */
@Injectable()
export class AiProvider {
  private readonly fetchEndpointsService = inject(FetchEndpointsService);
  private readonly conversationService = inject(ConversationService);
  private readonly messageService = inject(AssistantMessageService);
  private readonly utilitiesService = inject(UtilitiesService);
  private readonly conversationMapper = inject(ConversationMapper);
  private readonly messageMapper = inject(MessageMapper);
  private readonly interactionMapper = inject(InteractionMapper);
  private readonly responseMapper = inject(StreamingResponseMapper);
  private readonly agentResponseMapper = inject(StreamingAgentResponseMapper);

  sendAssistantMessage(
    currentProduct: string,
    question: string,
    conversationId?: number,
  ): Observable<StreamingResponse> {
    const body = { currentProduct, question, conversationId };
    return this.readAnswer(this.fetchEndpointsService.assistantStreamingAssistantStreamingPost(body));
  }

  sendSmartMessage(request: SmartRequest): Observable<StreamingResponse> {
    const { app, conversationId, description, input, payload, role, language } = request;
    const body = { app, conversationId, description, input, payload, role, language };
    return this.readAnswer(this.fetchEndpointsService.startSmartAnalysisSmartanalysisStreamingPost(body));
  }

  sendSmartAgentStreamingMessage(request: SmartRequest): Observable<StreamingResponse> {
    return this.readAnswer(
      this.fetchEndpointsService.startSmartAnalysisAgentsStreamingSmartanalysisAgentsPost(
        toAgenticBody(request),
      ),
    );
  }

  sendSmartAgentMessage(request: SmartRequest): Observable<StreamingAgentResponse> {
    return this.fetchEndpointsService
      .startSmartAnalysisAgentsSmartanalysisAgentsPost(toAgenticBody(request))
      .pipe(
        map((piece) => this.agentResponseMapper.map(piece)),
        catchError((error: unknown) =>
          of({
            type: StreamingAgentResponseType.FINAL_RESPONSE,
            content: reasonOf(error),
            error: true,
          }),
        ),
      );
  }

  getCurrentConversation(): Promise<AssistantConversation> {
    const reply$ = this.conversationService.getCurrentConversationMessagesCurrentConversationGet();
    return firstValueFrom(reply$.pipe(map((reply) => this.conversationMapper.map(reply))));
  }

  getMessage(messageId: number): Promise<AssistantMessage> {
    const reply$ = this.messageService.getMessageMessagesMessageIdGet({ messageId });
    return firstValueFrom(reply$.pipe(map((reply) => this.messageMapper.map(reply))));
  }

  transcribeAudio(file: Blob): Promise<Transcription> {
    return firstValueFrom(
      this.utilitiesService.transcribeTranscribePost({ file }).pipe(timeout(TRANSCRIPTION_TIMEOUT)),
    );
  }

  sendFeedback(messageId: number, feedbackType: FeedbackType): Promise<MessageFeedback> {
    const reply$ = this.messageService.createMessageFeedbackMessagesMessageIdFeedbackPost({
      messageId,
      messageFeedbackBody: { feedbackType },
    });
    return firstValueFrom(reply$.pipe(map(toFeedback)));
  }

  async updateSelectedSuggestion(messageId: number, suggestionId: number): Promise<void> {
    await firstValueFrom(
      this.messageService.updateMessageSuggestionMessagesMessageIdSuggestionSuggestionIdSelectedPut({
        messageId,
        suggestionId,
        messageSuggestionSelectedBody: { selected: true },
      }),
    );
  }

  async sendMessageInteraction(
    messageId: number,
    interactionType: InteractionType,
    attachmentId?: number,
  ): Promise<MessageInteraction> {
    const reply$ = this.messageService.createMessageInteractionMessagesMessageIdInteractionPost({
      messageId,
      messageInteractionBody: toInteractionBody(interactionType, attachmentId),
    });
    return firstValueFrom(reply$.pipe(map((reply) => this.interactionMapper.map(reply))));
  }

  exchangeOpenAIWebRTCSdp(ephemeralKey: string, offer: string): Promise<string> {
    return this.fetchEndpointsService.exchangeOpenAIWebRTCSdp(ephemeralKey, offer);
  }

  private readAnswer(pieces$: Observable<StreamingResponseDTO>): Observable<StreamingResponse> {
    return pieces$.pipe(
      map((piece) => this.responseMapper.map(piece)),
      catchError((error: unknown) => of(toFailedResponse(reasonOf(error)))),
    );
  }
}

/** A piece that can't be read has no text for the user. */
const reasonOf = (error: unknown) => (error as Partial<StreamError>).detail ?? UNEXPECTED_ERROR;

const toAgenticBody = ({
  app,
  conversationId,
  domain = '',
  input,
  language,
}: SmartRequest): SmartAnalysisAgenticBody => ({ app, conversationId, domain, input, language });
