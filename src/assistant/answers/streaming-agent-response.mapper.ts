import { Injectable } from '@angular/core';
import { readCode } from '../conversation/read-code';
import type { StreamingAgentResponseDTO } from '../service/records';
import { StreamingAgentResponseType } from '../vocabulary';

const STATUS_MESSAGES: Partial<Record<StreamingAgentResponseType, string>> = {
  [StreamingAgentResponseType.MESSAGE]: 'Processing...',
  [StreamingAgentResponseType.TOOL_CALL]: 'Calling tool...',
  [StreamingAgentResponseType.TOOL_RESULT]: 'Processing tool result...',
};

export interface StreamingAgentResponse {
  type: StreamingAgentResponseType;
  /** The answer, or what the agent is doing. */
  content: string;
  agent_name?: string;
  call_ids?: string[];
  tool_names?: string[];
  tool_args?: unknown[];
  error?: boolean;
}

@Injectable({ providedIn: 'root' })
export class StreamingAgentResponseMapper {
  map(reply: StreamingAgentResponseDTO): StreamingAgentResponse {
    const type = readCode(StreamingAgentResponseType, reply.type, 'type value');
    return {
      type,
      content: STATUS_MESSAGES[type] ?? reply.content ?? '',
      agent_name: reply.agent_name || undefined,
      call_ids: reply.call_ids ?? undefined,
      tool_names: reply.tool_names ?? undefined,
      tool_args: reply.tool_args ?? undefined,
    };
  }
}
