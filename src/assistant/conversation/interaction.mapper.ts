import { Injectable } from '@angular/core';
import type { InteractionDTO, MessageInteractionBody } from '../service/records';
import { InteractionType } from '../vocabulary';
import type { MessageInteraction } from './conversation.models';
import { readCode } from './read-code';

const readType = (type: unknown) => readCode(InteractionType, type, 'interactionType value');

@Injectable({ providedIn: 'root' })
export class InteractionMapper {
  map({ id, interactionType, attachmentId, messageId }: InteractionDTO): MessageInteraction {
    return { id, interactionType: readType(interactionType), attachmentId, messageId };
  }
}

export const toInteractionBody = (type: InteractionType, attachmentId?: number): MessageInteractionBody => ({
  interactionType: readType(type),
  attachmentId,
});
