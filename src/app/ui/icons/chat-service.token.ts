import { InjectionToken } from '@angular/core';
import { Observable, of } from 'rxjs';

/** What the chat button and the rows of colleagues need of the chat. */
export interface ChatEntry {
  readonly chatsInitialized$: Observable<boolean>;
  readonly unreadCount$: Observable<number>;
  changeView(view: 'list'): void;
  /** Opens the conversation with a colleague. */
  chatWithUser(chatUserId: string): void;
}

/** Without the chat nothing is ever unread. */
export const CHAT_SERVICE_TOKEN = new InjectionToken<ChatEntry>('CHAT_SERVICE_TOKEN', {
  factory: () => ({
    chatsInitialized$: of(false),
    unreadCount$: of(0),
    changeView: () => undefined,
    chatWithUser: () => undefined,
  }),
});
