import { InjectionToken } from '@angular/core';
import { Observable } from 'rxjs';

/** What the chat button needs of the chat. */
export interface ChatEntry {
  readonly chatsInitialized$: Observable<boolean>;
  readonly unreadCount$: Observable<number>;
  changeView(view: 'list'): void;
}

export const CHAT_SERVICE_TOKEN = new InjectionToken<ChatEntry>('CHAT_SERVICE_TOKEN');
