import { Injectable } from '@angular/core';
import { UserInfo } from '@app/core';
import { BehaviorSubject } from 'rxjs';

/** What the chat panel shows; "off" closes it. */
export type ChatView = 'off' | 'list' | 'chat' | 'create' | 'details';

type ChatIdentity = Pick<
  UserInfo,
  'chatUserId' | 'chatUserTeamId' | 'chatUserSearchTeamId' | 'chatUserToken'
>;

/** The chat of the whole app. Until it is connected nobody has messages. */
@Injectable({ providedIn: 'root' })
export class ChatService {
  private readonly chatsInitialized = new BehaviorSubject(false);
  private readonly currentView = new BehaviorSubject<ChatView>('off');
  private readonly unreadCount = new BehaviorSubject(0);

  readonly chatsInitialized$ = this.chatsInitialized.asObservable();
  readonly currentView$ = this.currentView.asObservable();
  readonly unreadCount$ = this.unreadCount.asObservable();

  /** As whom the user writes. */
  identity: ChatIdentity | null = null;

  init({ chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken }: UserInfo): void {
    this.identity = { chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken };
  }

  changeView(view: ChatView): void {
    this.currentView.next(view);
  }

  /** Opens the conversation with a colleague. There is none with those who don't use the chat. */
  chatWithUser(chatUserId?: string): void {
    if (chatUserId) this.changeView('chat');
  }

  disconnect(): void {
    this.identity = null;
    this.chatsInitialized.next(false);
  }
}
