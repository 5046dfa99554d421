import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, Subject } from 'rxjs';
import { controlNamed, provideTexts } from '@app/core/testing';
import { ChatButtonComponent } from './chat-button.component';
import { CHAT_SERVICE_TOKEN, ChatEntry } from './chat-service.token';

describe('ChatButtonComponent', () => {
  async function setUp(mode: string) {
    const chat = {
      chatsInitialized$: new BehaviorSubject(false),
      unreadCount$: new Subject<number>(),
      changeView: vi.fn<ChatEntry['changeView']>(),
    };
    TestBed.configureTestingModule({
      providers: [provideTexts(), { provide: CHAT_SERVICE_TOKEN, useValue: chat }],
    });
    const fixture = TestBed.createComponent(ChatButtonComponent, {
      bindings: [inputBinding('mode', () => mode)],
    });
    await fixture.whenStable();
    return { chat, fixture, page: fixture.nativeElement as HTMLElement };
  }

  it.each([
    { mode: 'desktop', unread: 0, name: 'Chat' },
    { mode: 'desktop', unread: 9, name: 'Chat 9 unread' },
    { mode: 'desktop', unread: 10, name: 'Chat 9+ unread' },
    { mode: 'mobile', unread: 0, name: 'Chat' },
    { mode: 'mobile', unread: 10, name: 'Chat 10 unread' },
  ])('reads "$name" with $unread unread messages ($mode)', async ({ mode, unread, name }) => {
    const { chat, fixture, page } = await setUp(mode);
    chat.unreadCount$.next(unread);
    await fixture.whenStable();
    expect(controlNamed(name, page)).toBeTruthy();
  });

  it.each(['desktop', 'mobile'])('opens the conversations while chat is connected (%s)', async (mode) => {
    const { chat, fixture, page } = await setUp(mode);
    const button = controlNamed<HTMLButtonElement>('Chat', page);
    expect(button.disabled).toBe(true);

    chat.chatsInitialized$.next(true);
    await fixture.whenStable();
    button.click();
    expect(chat.changeView).toHaveBeenCalledExactlyOnceWith('list');

    chat.chatsInitialized$.next(false);
    await fixture.whenStable();
    expect(button.disabled).toBe(true);
  });
});
