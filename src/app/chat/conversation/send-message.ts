import type { Channel, LocalMessage, MessageComposerMiddlewareState } from 'stream-chat';
import { announceChange } from '../connection/follow';

type Composition = Pick<MessageComposerMiddlewareState, 'localMessage' | 'message' | 'sendOptions'>;

/**
 * Shows a message at once, and says there what becomes of it. One that couldn't be sent stays in its place for another
 * try, with the same identifier: so it never arrives twice.
 */
export async function sendMessage(channel: Channel, composition: Composition): Promise<void> {
  const { localMessage, message, sendOptions } = composition;
  const show = (changes: Partial<LocalMessage>) => {
    channel.state.addMessageSorted({ ...localMessage, ...changes }, true);
    announceChange(channel);
  };
  show({ status: 'sending' });
  try {
    const reply = await channel.sendMessage(message, sendOptions);
    channel.state.addMessageSorted({ ...reply.message, status: 'received' }, true);
    announceChange(channel, reply.message);
  } catch (error) {
    // When only the answer got lost, the service tells all members of the message, or refuses the second try.
    const isThere = (error as Error).message.includes('already exists');
    const isKnown = channel.state.findMessage(localMessage.id, localMessage.parent_id)?.status === 'received';
    if (!isKnown) show({ status: isThere ? 'received' : 'failed' });
  }
}

/** From what stands in its place. */
export function sendAgain(channel: Channel, failed: LocalMessage): Promise<void> {
  const { attachments, id, mentioned_users, parent_id, quoted_message_id, text } = failed;
  const message = {
    attachments,
    id,
    mentioned_users: mentioned_users?.map((user) => user.id),
    parent_id,
    quoted_message_id,
    text,
  };
  return sendMessage(channel, { localMessage: failed, message, sendOptions: {} });
}
