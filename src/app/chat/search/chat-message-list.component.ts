import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { OrvelDateTimeDiffPipe } from '@app/widgets';
import { InfiniteScrollComponent } from '@app/widgets/components';
import type { Channel, MessageResponse } from 'stream-chat';
import { ChatService } from '../chat.service';
import { MESSAGES_A_PAGE } from '../connection/chat-connection';
import { ChatAvatarComponent } from '../list/chat-avatar.component';
import { markTerm } from './mark-term';

const ANSWERS_AT_ONCE = 100;

/** Messages that a search has found. Each opens its conversation where it stands. */
@Component({
  selector: 'orvel-chat-message-list',
  imports: [ChatAvatarComponent, I18nPipe, InfiniteScrollComponent, OrvelDateTimeDiffPipe],
  template: `
    <orvel-infinite-scroll [executingCallback]="isLoading()" (scrolled)="loadMore.emit()">
      <ul>
        @for (hit of hits(); track hit.message.id) {
          <li>
            <button
              type="button"
              [attr.aria-disabled]="isOpening()"
              (click)="setAsActiveChannel(hit.message)"
            >
              <orvel-chat-avatar #avatar size="ml" [chat]="hit" />
              <span class="texts">
                <span class="title">{{ hit.title }}</span>
                @if (avatar.isOnline()) {
                  <span class="visually-hidden">{{ 'chats.online' | i18n }}</span>
                }
                <span class="last">
                  <span class="text">
                    @for (part of hit.parts; track $index) {
                      @if (part.isMatch) {
                        <b>{{ part.text }}</b>
                      } @else {
                        <ng-container>{{ part.text }}</ng-container>
                      }
                    }
                  </span>
                  <span class="age">
                    &nbsp;•&nbsp;{{ hit.message.created_at | orvelDateTimeDiff: 'evaluationInfoPeriod' }}
                  </span>
                </span>
              </span>
            </button>
          </li>
        }
      </ul>
    </orvel-infinite-scroll>
  `,
  styleUrl: '../list/chat-preview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatMessageListComponent {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly notificationService = inject(NotificationService);

  /** The messages, each with the chat that it stands in. */
  readonly channels = input.required<readonly MessageResponse[]>();
  readonly isLoading = input(false);
  readonly searchTerm = input('');
  readonly loadMore = output();

  protected readonly isOpening = signal(false);
  protected readonly hits = computed(() =>
    this.channels().map((message) => {
      const { groupChat, image, name } = message.channel ?? {};
      const author = message.user?.name ?? '';
      return {
        message,
        image: groupChat ? image : message.user?.image,
        initials: name ? name.slice(0, 2).toUpperCase() : initialsOf(author),
        isGroup: !!groupChat,
        other: (!groupChat && message.user) || undefined,
        parts: markTerm(message.text, this.searchTerm()),
        title: name || author,
      };
    }),
  );

  protected async setAsActiveChannel({ channel, id, parent_id }: MessageResponse): Promise<void> {
    if (!channel || this.isOpening()) return;
    this.isOpening.set(true);
    try {
      const connection = this.chatService.connection()!;
      const found = await connection.getChannel(channel.id);
      if (!found) throw new Error('The chat is gone.');
      await found.state.loadMessageIntoState(parent_id ?? id, undefined, MESSAGES_A_PAGE);
      if (parent_id) await loadAnswersFrom(id, parent_id, found);
      if (this.destroyRef.destroyed) return; // the user has opened something else meanwhile
      connection.jumpTo.set({ id, thread: parent_id ? found.state.findMessage(parent_id) : undefined });
      connection.activeChannel.set(found);
      this.chatService.changeView('chat');
    } catch {
      if (!this.destroyRef.destroyed) this.notificationService.showToast('error', 'common.error');
    } finally {
      this.isOpening.set(false);
    }
  }
}

/** And all after it: a thread has no gaps. */
async function loadAnswersFrom(id: string, parentId: string, channel: Channel): Promise<void> {
  const answers = () => channel.state.threads[parentId] ?? [];
  while (!answers().some((answer) => answer.id === id)) {
    const page = { limit: ANSWERS_AT_ONCE, id_lt: answers()[0]?.id };
    const { messages } = await channel.getReplies(parentId, page);
    if (!messages.length) return; // it has been deleted since
  }
}

const initialsOf = (name: string) =>
  name
    .split(' ')
    .map((word) => word.slice(0, 1).toUpperCase())
    .join('')
    .slice(0, 2);
