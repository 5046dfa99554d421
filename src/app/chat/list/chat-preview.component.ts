import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { AvatarWithStatusComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { of, switchMap } from 'rxjs';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { describeChat } from '../connection/chat-names';
import { followChannel } from '../connection/follow';

/** One chat in a list: whose it is, what was written last, and how much of it is unread. */
@Component({
  selector: 'orvel-chat-preview',
  imports: [AvatarWithStatusComponent, I18nPipe, OrvelDateTimeDiffPipe, OrvelSpinnerComponent],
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
      text: last?.text,
      isDeleted: last?.type === 'deleted',
      hasFiles: !!last?.attachments,
      createdAt: last?.created_at,
      unreadCount,
    };
  });
  protected readonly userTyping = signal(false);
  private readonly other = computed(() => this.chat().other?.id);
  protected readonly isOnline = toSignal(
    toObservable(this.other).pipe(switchMap((id) => (id ? this.connection.userStatus$(id) : of(false)))),
  );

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
