import { Channel, LocalMessage, MessageComposer } from 'stream-chat';

/** By the message that is answered. They go with their chat. */
const threads = new WeakMap<Channel, Map<string, MessageComposer>>();

/** Where a thread is answered. Files added there are there again when the user comes back. */
export function threadComposerOf(channel: Channel, message: LocalMessage): MessageComposer {
  const known = threads.get(channel) ?? new Map<string, MessageComposer>();
  threads.set(channel, known);
  const compositionContext = { ...message, legacyThreadId: message.id };
  const composer =
    known.get(message.id) ?? new MessageComposer({ client: channel.getClient(), compositionContext });
  known.set(message.id, composer);
  return composer;
}

/** Where a message is changed, beginning with what it says now. */
export const editComposerOf = (channel: Channel, message: LocalMessage) =>
  new MessageComposer({
    client: channel.getClient(),
    composition: message,
    compositionContext: message,
  });
