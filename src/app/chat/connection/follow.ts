import { Signal, effect, signal } from '@angular/core';
import type { Channel, Event, LocalMessage, MessageResponse, StateStore } from 'stream-chat';

// The client changes its records in place and only says that it has.

/** Changes with each event of a chat, or with those that count. */
export function followChannel(channel: Signal<Channel>, counts: (event: Event) => boolean = () => true) {
  const changes = signal(0);
  effect((onCleanup) => {
    const { unsubscribe } = channel().on((event) => {
      if (counts(event)) changes.update((count) => count + 1);
    });
    onCleanup(unsubscribe);
  });
  return changes;
}

/** What one of the client's stores holds. */
export function followStore<State extends Record<string, unknown>>(
  store: Signal<StateStore<State> | undefined>,
): Signal<State | undefined> {
  const state = signal<State | undefined>(undefined);
  effect((onCleanup) => {
    const followed = store();
    if (followed) onCleanup(followed.subscribe((value) => state.set(value)));
    else state.set(undefined);
  });
  return state.asReadonly();
}

/** As the chat has it now: what somebody answers may have been changed or deleted since. */
export const latestOf = <Quoted extends LocalMessage | MessageResponse>({ state }: Channel, quoted: Quoted) =>
  state.findMessage(quoted.id, quoted.parent_id ?? undefined) ?? quoted;

/** Tells all that show something of this chat what no event of the service tells. Nobody shows what the user has left. */
export function announceChange(channel: Channel): void {
  if (channel.disconnected) return;
  channel.getClient().dispatchEvent({ type: 'chat.changed', cid: channel.cid });
}
