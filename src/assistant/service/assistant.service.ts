import { Injectable } from '@angular/core';
import type { AssistantRequestBodyDTO, AssistantResponseDTO, RealtimeSessionDTO } from './records';
import { ServiceClient } from './service-client';

interface Asked {
  assistantRequestBodyDTO: AssistantRequestBodyDTO;
}

const BODY = { body: 'assistantRequestBodyDTO' } as const;

/** The panels ask through `FetchEndpointsService`, which reads an answer while it arrives. */
@Injectable({ providedIn: 'root' })
export class AssistantService extends ServiceClient {
  readonly assistantAssistantPost = this.operation<Asked, AssistantResponseDTO>(
    'assistantAssistantPost',
    'POST',
    '/assistant',
    BODY,
  );

  readonly agenticAgenticPost = this.operation<Asked, unknown>(
    'agenticAgenticPost',
    'POST',
    '/agentic',
    BODY,
  );

  readonly assistantStreamingAssistantStreamingPost = this.operation<Asked, unknown>(
    'assistantStreamingAssistantStreamingPost',
    'POST',
    '/assistant-streaming',
    BODY,
  );

  readonly assistantStreamingTestAssistantStreamingTestPost = this.operation<
    Asked & { mode?: unknown },
    unknown
  >('assistantStreamingTestAssistantStreamingTestPost', 'POST', '/assistant-streaming-test', {
    ...BODY,
    query: 'mode',
  });

  readonly createRealtimeSessionCreateRealtimeSessionPost = this.plainOperation<RealtimeSessionDTO>(
    'createRealtimeSessionCreateRealtimeSessionPost',
    'POST',
    '/create-realtime-session',
  );
}
