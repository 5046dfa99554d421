import { inject, signal } from '@angular/core';
import { Channel, LocalMessage, MessageResponse, formatMessage } from 'stream-chat';
import { EncryptedDraftsService } from '../drafts/encrypted-drafts.service';
import { announceChange } from './follow';

/**
 * What somebody has sent and nobody has received: under way, or waiting for another try, also after the app was closed.
 * Each try has the same identifier, so no message arrives twice.
 */
export class UnsentMessages {
  private readonly drafts = inject(EncryptedDraftsService);
  private readonly unsent = signal<readonly LocalMessage[]>([]);
  readonly messages = this.unsent.asReadonly();

  constructor(private readonly userId: string) {}

  async restore(): Promise<void> {
    const texts = await this.drafts.readAll(this.toKey(''));
    const messages = texts.map((text) => JSON.parse(text) as MessageResponse);
    this.unsent.set(messages.map((message) => formatMessage({ ...message, status: 'failed' })));
  }

  has({ cid }: Channel): boolean {
    return this.unsent().some((message) => message.cid === cid);
  }

  /** For the first time, or once more. On a phone with a slow clock, too, it stands behind what was written before. */
  async send(channel: Channel, message: LocalMessage): Promise<void> {
    const { attachments, id, parent_id, quoted_message_id, text } = message;
    const { mentioned_channel, mentioned_group_ids, mentioned_here, mentioned_roles } = message;
    const created_at = new Date(Math.max(+message.created_at, +(channel.state.last_message_at ?? 0) + 1));
    const sent = { ...message, cid: channel.cid, created_at, status: 'sending' };
    this.unsent.update((messages) => [...messages.filter((one) => one.id !== id), sent]);
    void this.drafts.write(this.toKey(id), JSON.stringify(sent));
    const mentioned_users = message.mentioned_users?.map((user) => user.id);
    const mentioned = {
      mentioned_channel,
      mentioned_group_ids,
      mentioned_here,
      mentioned_roles,
      mentioned_users,
    };
    const content = { ...mentioned, attachments, id, parent_id, quoted_message_id, text };
    try {
      let reply: { message: MessageResponse } = await channel.sendMessage(content);
      // The service shows a GIF first, to the sender alone.
      if (reply.message.type === 'ephemeral')
        reply = await channel.sendAction(reply.message.id, { image_action: 'send' });
      if (reply.message.type === 'error') return this.fail(id); // nobody has received it
      channel.state.addMessageSorted(reply.message, true);
    } catch (error) {
      const isThere = (error as Error).message.includes('already exists'); // only the last answer got lost
      if (!isThere) return this.fail(id);
      channel.state.addMessageSorted({ ...sent, status: 'received' }, true);
    }
    announceChange(channel);
  }

  /** What the chat has is no longer here. */
  forgetReceived({ cid, state }: Channel): void {
    for (const { cid: chat, id, parent_id } of this.unsent())
      if (chat === cid && state.findMessage(id, parent_id)) this.remove(id);
  }

  /** Nobody can send to a chat that is gone. Returns what would have been said there. */
  forgetChat(cid: string): string[] {
    const messages = this.unsent().filter((message) => message.cid === cid);
    for (const { id } of messages) this.remove(id);
    return messages.flatMap(({ text }) => text || []);
  }

  remove(id: string): void {
    this.unsent.update((messages) => messages.filter((message) => message.id !== id));
    void this.drafts.write(this.toKey(id), '');
  }

  private fail(id: string): void {
    this.unsent.update((messages) =>
      messages.map((message) => (message.id === id ? { ...message, status: 'failed' } : message)),
    );
  }

  private toKey(id: string): string {
    return `unsent_${this.userId}_${id}`;
  }
}
