import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  effect,
  inject,
  input,
  computed,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { PillComponent } from '@app/ui/components';
import { LoadingComponent } from '@app/widgets/components';
import { Channel, Event, MessageResponse, ReactionResponse, formatMessage } from 'stream-chat';
import { ChatQueriesService } from '../connection/chat-queries.service';
import { MessageComponent } from '../conversation/message.component';
import { messagePages } from '../search/message-pages';

/** Leave the list: one that is no longer pinned, and one that was changed, until the next opening. */
const REMOVING = ['message.updated', 'message.deleted'];
const CHANGING = ['reaction.new', 'reaction.deleted', 'notification.mark_unread'];

/** What the members have pinned in a chat. */
@Component({
  selector: 'orvel-pinned-messages',
  imports: [I18nPipe, LoadingComponent, MessageComponent, PillComponent],
  template: `
    <h3>
      {{ 'chats.details.pinned-messages' | i18n }} <orvel-pill>{{ messages().length }}</orvel-pill>
    </h3>
    <ul>
      @for (message of messages(); track message.id) {
        <li><orvel-chat-message [channel]="channel()" [message]="message" [isPinned]="true" /></li>
      }
    </ul>
    <orvel-loading [of]="pinned" />
  `,
  styles: `
    :host {
      outline: none;
    }

    h3 {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
      margin-bottom: var(--orvel-space-16);
    }

    ul {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-24);
    }
  `,
  host: { tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PinnedMessagesComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly queries = inject(ChatQueriesService);

  readonly channel = input.required<Channel>();
  protected readonly pinned = messagePages((next) =>
    this.queries.queryPinnedMessages(this.channel().cid, next),
  );
  protected readonly messages = computed(() => this.pinned.items().map((message) => formatMessage(message)));

  constructor() {
    effect((onCleanup) => {
      const { unsubscribe } = this.channel().on((event) => this.follow(event));
      onCleanup(unsubscribe);
    });
  }

  private follow({ message, reaction, type }: Event): void {
    const known = this.pinned.items().find(({ id }) => id === message?.id);
    if (!message || !known) return;
    if (REMOVING.includes(type)) {
      if (this.host.contains(document.activeElement)) this.host.focus({ preventScroll: true }); // its button goes
      this.pinned.value.update((messages) => messages?.filter((one) => one !== known));
    } else if (CHANGING.includes(type))
      this.pinned.change(known, { ...message, own_reactions: this.ownAfter(known, type, reaction) });
  }

  /** The event tells of them as whoever has reacted sees them. */
  private ownAfter({ own_reactions }: MessageResponse, type: string, reaction?: ReactionResponse) {
    if (reaction?.user_id !== this.channel().getClient().userID) return own_reactions;
    const others = (own_reactions ?? []).filter((own) => own.type !== reaction!.type);
    return type === 'reaction.new' ? [...others, reaction!] : others;
  }
}
