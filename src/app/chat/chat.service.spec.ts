import { TestBed } from '@angular/core/testing';
import { UserInfo } from '@app/core';
import { provideServer, provideTexts } from '@app/core/testing';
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
});
