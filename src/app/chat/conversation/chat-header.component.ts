import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { DrawerComponent, OrvelIconButtonComponent } from '@app/ui/components';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { describeChat } from '../connection/chat-names';
import { followChannel } from '../connection/follow';
import { ChatAvatarComponent } from '../list/chat-avatar.component';

/** With whom the user is talking, and the ways out. */
@Component({
  selector: 'orvel-chat-header',
  imports: [ChatAvatarComponent, I18nPipe, OrvelIconButtonComponent],
  template: `
    <orvel-icon-button icon="arrow-left" [aria-label]="'common.back' | i18n" (onClick)="onBack()" />
    @if (isThread()) {
      <h2>{{ 'chats.thread' | i18n }}</h2>
    } @else {
      <button type="button" (click)="onClick()">
        <orvel-chat-avatar #avatar [chat]="chat()" />
        <h2>{{ chat().title }}</h2>
        @if (avatar.isOnline()) {
          <span class="visually-hidden">{{ 'chats.online' | i18n }}</span>
        }
      </button>
    }
    <orvel-icon-button icon="close" [aria-label]="'common.close' | i18n" (onClick)="onClose()" />
  `,
  styleUrl: './chat-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatHeaderComponent {
  private readonly chatService = inject(ChatService);
  private readonly drawer = inject(DrawerComponent);

  readonly channel = input.required<Channel>();
  readonly isThread = input(false);
  readonly threadLeft = output();
  private readonly events = followChannel(this.channel);
  protected readonly chat = computed(() => {
    this.events();
    return describeChat(this.channel());
  });

  constructor() {
    onStepBack(() => this.onBack());
  }

  protected onBack(): void {
    if (this.isThread()) this.threadLeft.emit();
    else this.chatService.changeView('list');
  }

  protected onClick(): void {
    this.chatService.changeView('details');
  }

  protected onClose(): void {
    this.drawer.leave();
  }
}
