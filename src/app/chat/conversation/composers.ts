import { Channel, LocalMessage, MessageComposer } from 'stream-chat';

/** By the message that is answered or changed. They go with their chat. */
const composers = new WeakMap<Channel, Map<string, MessageComposer>>();

/** Where a thread is answered, or a message changed. What was typed there is there again when the user comes back. */
export function composerOf(
  channel: Channel,
  purpose: 'thread' | 'edit',
  message: LocalMessage,
): MessageComposer {
  const known = composers.get(channel) ?? new Map<string, MessageComposer>();
  composers.set(channel, known);
  const isEdit = purpose === 'edit';
  const compositionContext = isEdit ? message : { ...message, legacyThreadId: message.id };
  const tag = MessageComposer.constructTag(compositionContext);
  const composer =
    known.get(tag) ??
    new MessageComposer({
      client: channel.getClient(),
      composition: isEdit ? message : undefined,
      compositionContext,
    });
  known.set(tag, composer);
  return composer;
}

/** The change is stored, or the user doesn't want it any more. */
export function forgetComposer({ attachmentManager, channel, tag }: MessageComposer): void {
  attachmentManager.cancelAttachmentUploads();
  composers.get(channel)?.delete(tag);
}
