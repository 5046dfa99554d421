import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';
import type { LocalMessage, MessageResponse } from 'stream-chat';

/** What a message says, where it is only mentioned. The service's records keep the text of deleted ones. */
@Pipe({ name: 'messageSummary' })
export class MessageSummaryPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform({ text, type }: Pick<LocalMessage | MessageResponse, 'text' | 'type'>): string {
    if (type === 'deleted') return this.i18n.translate('chats.message-deleted');
    return text || this.i18n.translate('chat.files-sent-message');
  }
}
