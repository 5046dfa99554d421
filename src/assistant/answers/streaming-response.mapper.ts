import { Injectable } from '@angular/core';
import type { AssistantMessage } from '../conversation/conversation.models';
import { toAttachment, toSource } from '../conversation/message.mapper';
import { readCode } from '../conversation/read-code';
import type { AttachmentDTO, StreamingResponseDTO } from '../service/records';
import { MessageAttachmentType, MessageStateType, MessageTool } from '../vocabulary';

/** What a step of an answer changes in its message. */
export type StreamingResponse = Pick<
  AssistantMessage,
  'id' | 'text' | 'internalTool' | 'attachments' | 'suggestions' | 'source' | 'state' | 'error'
>;

@Injectable({ providedIn: 'root' })
export class StreamingResponseMapper {
  map({
    id,
    response,
    internalTool,
    attachments,
    suggestions,
    source,
  }: StreamingResponseDTO): StreamingResponse {
    return {
      id: id || undefined,
      text: response ?? '',
      state: response ? MessageStateType.TYPING : MessageStateType.WAITING,
      internalTool: internalTool ? readCode(MessageTool, internalTool, 'messageTool value') : undefined,
      attachments: attachments?.filter(canBeShown).map(toAttachment),
      suggestions: suggestions
        ?.filter(({ label }) => label)
        .map(({ id, label, value }) => ({ id: id || undefined, label, value, selected: false })),
      source: source ? toSource(source) : undefined,
      error: undefined,
    };
  }
}

/** An attachment of a kind that we don't know costs only itself, not the answer. */
const canBeShown = ({ name, url, type }: AttachmentDTO) =>
  !!(name || url) && Object.values<string>(MessageAttachmentType).includes(type);

/** Takes the place of all that has come so far. */
export const toFailedResponse = (text: string): StreamingResponse => ({
  id: undefined,
  text,
  state: MessageStateType.TYPING,
  internalTool: undefined,
  attachments: undefined,
  suggestions: undefined,
  source: undefined,
  error: true,
});
