import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelSpinnerComponent } from '@app/ui/components';
import { OrvelDateTimeDiffPipe, WordAfterPipe } from '@app/widgets';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { describeChat } from '../connection/chat-names';
import { followChannel } from '../connection/follow';
import { MessageSummaryPipe } from '../connection/message-summary.pipe';
import { ChatAvatarComponent } from './chat-avatar.component';

/** One chat in a list: whose it is, what was written last, and how much of it is unread. */
@Component({
  selector: 'orvel-chat-preview',
  imports: [
    ChatAvatarComponent,
    I18nPipe,
    MessageSummaryPipe,
    OrvelDateTimeDiffPipe,
    OrvelSpinnerComponent,
    WordAfterPipe,
  ],
  templateUrl: './chat-preview.component.html',
  styleUrl: './chat-preview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatPreviewComponent {
  private readonly chatService = inject(ChatService);
  private readonly connection = this.chatService.connection()!;

  readonly channel = input.required<Channel>();
  private readonly events = followChannel(this.channel);

  protected readonly chat = computed(() => {
    this.events();
    return describeChat(this.channel());
  });
  protected readonly state = computed(() => {
    this.events();
    const { latestMessages, unreadCount } = this.channel().state;
    const last = latestMessages.at(-1);
    return {
      message: last?.text || last?.attachments ? last : undefined,
      unreadCount,
    };
  });
  protected readonly userTyping = signal(false);

  constructor() {
    effect((onCleanup) => {
      const channel = this.channel();
      const followed = [
        channel.on('typing.start', () => this.userTyping.set(true)),
        channel.on('typing.stop', () => this.userTyping.set(false)),
      ];
      onCleanup(() => followed.forEach(({ unsubscribe }) => unsubscribe()));
    });
  }

  protected open(): void {
    this.connection.activeChannel.set(this.channel());
    this.chatService.changeView('chat');
  }
}
