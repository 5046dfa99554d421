import { inject, signal } from '@angular/core';
import { Channel, LocalMessage, Message, MessageResponse, formatMessage } from 'stream-chat';
import { EncryptedDraftsService } from '../drafts/encrypted-drafts.service';
import { announceChange } from './follow';

type Content = Message & { id: string };

/**
 * What somebody has sent and nobody has received: under way, or waiting for another try, also after the app was closed.
 * Each try has the same identifier, so no message arrives twice.
 */
export class UnsentMessages {
  private readonly drafts = inject(EncryptedDraftsService);
  private readonly unsent = signal<readonly LocalMessage[]>([]);
  readonly messages = this.unsent.asReadonly();
  /** By chat: the second of two messages must not arrive first. */
  private readonly turns = new Map<string, Promise<void>>();

  constructor(
    private readonly userId: string,
    private readonly reportFailure: (channel: Channel) => void,
  ) {}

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
    const turn = this.sendAfter(this.turns.get(channel.cid), channel, content);
    this.turns.set(channel.cid, turn);
    await turn;
  }

  private async sendAfter(
    former: Promise<void> | undefined,
    channel: Channel,
    content: Content,
  ): Promise<void> {
    await former;
    try {
      channel.state.addMessageSorted(await deliver(channel, content), true);
      announceChange(channel);
    } catch {
      this.fail(content.id, channel);
    }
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

  /** Unless the service has told of its arrival already, or its author has it back from a chat that is gone. */
  private fail(id: string, channel: Channel): void {
    if (!this.unsent().some((message) => message.id === id)) return;
    this.unsent.update((messages) =>
      messages.map((message) => (message.id === id ? { ...message, status: 'failed' } : message)),
    );
    this.reportFailure(channel);
  }

  private toKey(id: string): string {
    return `unsent_${this.userId}_${id}`;
  }
}

/** Yields what everybody has received. */
async function deliver(channel: Channel, content: Content): Promise<MessageResponse> {
  const sent = await channel.sendMessage(content).catch((error: Error) => {
    if (!error.message.includes('already exists')) throw error;
    return channel.getClient().getMessage(content.id); // only the last answer got lost
  });
  // The service shows a GIF first, to the sender alone.
  const isPreview = sent.message.type === 'ephemeral';
  const { message } = isPreview ? await channel.sendAction(content.id, { image_action: 'send' }) : sent;
  if (message.type === 'error') throw new Error('The service has kept it to itself.');
  return message;
}
