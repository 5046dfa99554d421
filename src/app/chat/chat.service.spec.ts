import { TestBed } from '@angular/core/testing';
import { UserInfo, pause } from '@app/core';
import { provideServer, provideTexts, toasts } from '@app/core/testing';
import { ChatService } from './chat.service';

describe('ChatService', () => {
  it('begins anew for another person, not for another token', () => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const service = TestBed.inject(ChatService);
    const changes: boolean[] = [];
    service.chatsInitialized$.subscribe((isReady) => changes.push(isReady));
    const user = { chatUserId: 'ana', chatUserToken: 'first' } as UserInfo;
    service.init(user);
    changes.length = 0;

    service.init({ ...user, chatUserToken: 'second' });
    expect(changes).toEqual([]);
    service.init({ ...user, chatUserId: 'ben' });
    expect(changes).toEqual([false, true]);
    service.disconnect();
  });

  it('opens no chat before it knows the user, and says so only then when there is none', async () => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const service = TestBed.inject(ChatService);
    service.chatWithUser('ben');
    await pause();
    expect(toasts()).toEqual([]);
    service.init({ chatUserId: 'ana' } as UserInfo);
    await vi.waitFor(() => expect(toasts()).toEqual(['chats.error-creating']));
  });
});
