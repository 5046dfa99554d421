import { Channel, LocalMessage, MessageComposer } from 'stream-chat';

/** By the message that is answered or changed. They go with their chat. */
const composers = new WeakMap<Channel, Map<string, MessageComposer>>();

/** Where a thread is answered, or a message changed. What was typed there is there again when the user comes back. */
export function composerOf(
  channel: Channel,
  purpose: 'thread' | 'edit',
  message: LocalMessage,
): MessageComposer {
  const client = channel.getClient();
  const known = composers.get(channel) ?? new Map<string, MessageComposer>();
  composers.set(channel, known);
  const key = `${purpose}-${message.id}`;
  const composer =
    known.get(key) ??
    (purpose === 'edit'
      ? new MessageComposer({ client, composition: message, compositionContext: message })
      : new MessageComposer({ client, compositionContext: { ...message, legacyThreadId: message.id } }));
  known.set(key, composer);
  return composer;
}

/** The change is stored, or the user doesn't want it any more. */
export function forgetEdit(channel: Channel, { id }: LocalMessage): void {
  composers.get(channel)?.delete(`edit-${id}`);
}
