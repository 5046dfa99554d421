import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { controlNamed, press, provideServer, provideTexts } from '@app/core/testing';
import { Channel, StreamChat } from 'stream-chat';
import { ChatUser } from './chat-user';
import { MemberRowsComponent } from './member-rows.component';

describe('MemberRowsComponent', () => {
  const show = async (own_capabilities: string[]) => {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    const channel = new Channel(new StreamChat('key'), 'messaging', 'terrace', {});
    channel.data = { own_capabilities };
    const fixture = TestBed.createComponent(MemberRowsComponent, {
      bindings: [
        inputBinding('channel', () => channel),
        inputBinding('members', () => [ChatUser.fromAny({ id: 'rota', name: 'Rota robot' })]),
      ],
    });
    await fixture.whenStable();
    return fixture.nativeElement as HTMLElement;
  };
  const ACTIONS = 'Actions for Rota robot';

  it('leads to no profile of a member who has none', async () => {
    await press(ACTIONS, await show(['update-channel-members']));
    const offered = [...document.querySelectorAll('[role=menuitem]')].map((item) => item.textContent.trim());
    expect(offered).toEqual(['Remove from group']);
    document.querySelector<HTMLElement>('.cdk-overlay-backdrop')?.click();
  });

  it('offers nothing where there is nothing to do', async () => {
    expect(controlNamed(ACTIONS, await show([]))).toHaveProperty('disabled', true);
  });
});
