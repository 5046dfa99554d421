import { ChangeDetectionStrategy, Component, effect, inject, input, signal } from '@angular/core';
import { I18nPipe } from '@app/core';
import type { Channel, LocalMessage, MessageResponse } from 'stream-chat';
import { ChatService } from '../chat.service';
import { MessageSummaryPipe } from '../connection/message-summary.pipe';

/** By then screen readers have noticed. Whoever goes through the chat should find each message only once. */
const NEWS_MS = 5000;

/** What screen readers read out: messages that others write meanwhile, and none that the list has fetched. */
@Component({
  selector: 'orvel-chat-news',
  imports: [I18nPipe, MessageSummaryPipe],
  template: `
    @for (message of arrived(); track message.id) {
      <p>
        @if (message.user?.name; as text) {
          {{ 'common.caption' | i18n: { text } }}
        }
        {{ message | messageSummary }}
      </p>
    }
  `,
  host: { class: 'visually-hidden', 'aria-live': 'polite' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatNewsComponent {
  private readonly userId = inject(ChatService).connection()!.client.userID;

  readonly channel = input.required<Channel>();
  /** Of the thread that is open. */
  readonly parent = input.required<LocalMessage | null>();

  protected readonly arrived = signal<readonly MessageResponse[]>([]);

  constructor() {
    effect((onCleanup) => {
      const parentId = this.parent()?.id;
      let timer: ReturnType<typeof setTimeout>;
      const { unsubscribe } = this.channel().on('message.new', ({ message }) => {
        if (!message || message.user?.id === this.userId || (message.parent_id ?? undefined) !== parentId)
          return;
        clearTimeout(timer);
        this.arrived.update((messages) => [...messages, message]);
        timer = setTimeout(() => this.arrived.set([]), NEWS_MS);
      });
      onCleanup(() => {
        clearTimeout(timer);
        unsubscribe();
        this.arrived.set([]);
      });
    });
  }
}
