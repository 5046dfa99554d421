import { InjectionToken } from '@angular/core';

/** What a sign-out needs of the chat. */
export interface ChatConnection {
  disconnect(): void;
}

/** Without the chat there is nothing to disconnect. */
export const CHAT_CONNECTION_TOKEN = new InjectionToken<ChatConnection>('CHAT_CONNECTION_TOKEN', {
  factory: () => ({ disconnect: () => undefined }),
});
