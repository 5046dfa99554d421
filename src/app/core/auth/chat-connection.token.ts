import { InjectionToken } from '@angular/core';

/** What is written in chats and not sent yet, encrypted. Each draft is kept under its author's name. */
export const CHAT_DRAFTS_KEY = 'orvel-chat-drafts';

/** What a sign-out needs of the chat. */
export interface ChatConnection {
  disconnect(): void;
}

/** Without the chat there is nothing to disconnect. */
export const CHAT_CONNECTION_TOKEN = new InjectionToken<ChatConnection>('CHAT_CONNECTION_TOKEN', {
  factory: () => ({ disconnect: () => undefined }),
});
