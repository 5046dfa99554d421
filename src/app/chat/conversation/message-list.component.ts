import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, OrvelDatePipe, PlatformService, PresentDayService, isSameDay, painted } from '@app/core';
import { AvatarComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { fromEvent, map, startWith } from 'rxjs';
import type { Channel, LocalMessage, MessageSet } from 'stream-chat';
import { ChatService } from '../chat.service';
import { MESSAGES_A_PAGE } from '../connection/chat-connection';
import { announceChange, followChannel } from '../connection/follow';
import { ChatNewsComponent } from './chat-news.component';
import { ConversationAction } from './message-actions.service';
import { MessageComponent } from './message.component';

/** How near an end of the list further messages are asked for. */
const NEAR_END_PX = 400;
/** From one picture to the next: a slow phone answers in between. */
const DRAWN_AT_ONCE = 2;
const PAUSE_AFTER_FAILURE_MS = 3000;

/** What has been written in a chat, by day. It begins at its end, and keeps its place when older messages come. */
@Component({
  selector: 'orvel-message-list',
  imports: [
    AvatarComponent,
    ChatNewsComponent,
    I18nPipe,
    MessageComponent,
    OrvelDatePipe,
    OrvelSpinnerComponent,
  ],
  templateUrl: './message-list.component.html',
  styleUrl: './message-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageListComponent {
  readonly channel = input.required<Channel>();
  /** Shows only what answers this one. */
  readonly parent = input<LocalMessage | null>(null);
  readonly acted = output<{ action: ConversationAction; message: LocalMessage }>();

  private readonly connection = inject(ChatService).connection()!;
  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly today = inject(PresentDayService).today;
  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');
  protected readonly isLoading = signal(false);

  private readonly events = followChannel(this.channel, ({ type }) => !type.startsWith('typing.'));
  private readonly typingEvents = followChannel(this.channel, ({ type }) => type.startsWith('typing.'));

  private readonly allMessages = computed(() => {
    this.events();
    const { cid, state } = this.channel();
    const parent = this.parent();
    const received = parent
      ? [state.findMessage(parent.id) ?? parent, ...(state.threads[parent.id] ?? [])]
      : state.messages;
    const unsent = this.connection.unsentMessages
      .messages()
      .filter((message) => message.cid === cid && message.parent_id === parent?.id)
      .filter((message) => parent || isBetween(message, received, state.messagePagination));
    return [...received, ...unsent].sort((one, other) => +one.created_at - +other.created_at);
  });
  /** How many of the oldest aren't drawn yet. */
  private readonly undrawn = linkedSignal<LocalMessage[], number>({
    source: this.allMessages,
    computation: (all, former) => {
      const drawn = new Set(former?.source.slice(former.value).map(({ id }) => id));
      const first = all.findIndex(({ id }) => drawn.has(id));
      return first < 0 ? all.length : first;
    },
  });
  protected readonly messages = computed(() => this.allMessages().slice(this.undrawn()));
  protected readonly typing = computed(() => {
    this.events();
    this.typingEvents();
    const self = this.channel().getClient().userID;
    const typing = Object.values(this.channel().state.typing);
    return typing.flatMap(({ user }) => (user && user.id !== self ? [user] : []));
  });
  /** Up to which message all others have read. */
  protected readonly lastReadAt = computed(() => {
    this.events();
    const self = this.channel().getClient().userID;
    const { members, read } = this.channel().state;
    // Whoever has left reads no more.
    const others = Object.values(read).filter(({ user }) => user.id !== self && user.id in members);
    return others.length ? Math.min(...others.map(({ last_read }) => last_read.getTime())) : 0;
  });
  private readonly isVisible = toSignal(
    fromEvent(document, 'visibilitychange').pipe(
      startWith(null),
      map(() => document.visibilityState === 'visible'),
    ),
  );
  private readonly newestId = computed(() => this.allMessages().at(-1)?.id);
  /** Of the thread, once it is here. */
  private firstAnswerId?: string;
  private shown?: { hasNext: boolean; newestId?: string };

  constructor() {
    afterRenderEffect(() => {
      if (this.undrawn())
        void painted().then(() => this.undrawn.update((count) => Math.max(0, count - DRAWN_AT_ONCE)));
    });
    afterRenderEffect(() => {
      this.messages();
      this.keepPlace();
      void this.loadMore();
    });
    afterRenderEffect(() => {
      this.messages();
      const target = this.connection.jumpTo();
      const message = target && document.getElementById(`message-${target.id}`);
      if (!message) return;
      if (!this.undrawn()) this.connection.jumpTo.set(null); // until then there is no middle to bring it to
      message.scrollIntoView({ block: 'center' });
      message.focus({ preventScroll: true });
    });
    effect(() => {
      this.newestId(); // nothing else makes it read: it may be the user who has marked it as unread
      const isUnread = this.channel().state.unreadCount > 0;
      if (isUnread && this.isVisible())
        void this.channel()
          .markRead()
          .catch(() => undefined);
    });
  }

  /**
   * The list is laid out from its end. Whoever reads further up, or in an older part of the conversation, stays there
   * when something comes below.
   */
  private keepPlace(): void {
    const { shown } = this;
    const newestId = this.newestId();
    this.shown = { hasNext: this.channel().state.messagePagination.hasNext, newestId };
    if (!shown || shown.newestId === newestId) return;
    const { nativeElement: list } = this.scroller();
    const formerEnd = endOf(shown.newestId);
    const end = endOf(newestId);
    // The former newest message may have been removed.
    if (formerEnd === undefined || end === undefined) return;
    if (shown.hasNext || list.scrollTop < -NEAR_END_PX) list.scrollTop -= end - formerEnd;
  }

  /** Back from an older part of the conversation, too. */
  async showLatest(): Promise<void> {
    await this.channel().state.loadMessageIntoState('latest');
    this.shown = undefined; // no place in it is to be kept
    announceChange(this.channel());
    this.scroller().nativeElement.scrollTop = 0;
  }

  protected async loadMore(): Promise<void> {
    const channel = this.channel();
    const parent = this.parent();
    const { messagePagination, messages } = channel.state;
    // Before all are drawn, nothing may ask for sizes: the browser would have to lay out the page at once.
    if (this.isLoading() || this.undrawn() || !messages.length) return;
    const { clientHeight, scrollHeight, scrollTop } = this.scroller().nativeElement;
    const isNearStart = scrollHeight + scrollTop - clientHeight < NEAR_END_PX;
    const limit = MESSAGES_A_PAGE;
    if (parent) {
      if (isNearStart) await this.loadAnswers(parent.id);
    } else if (messagePagination.hasPrev && isNearStart) {
      await this.load(() => channel.query({ messages: { limit, id_lt: messages[0].id } }));
    } else if (messagePagination.hasNext && scrollTop > -NEAR_END_PX) {
      await this.load(() => channel.query({ messages: { limit, id_gt: messages.at(-1)!.id } }));
    }
  }

  private async loadAnswers(id: string): Promise<void> {
    const { state } = this.channel();
    const known = state.threads[id];
    if (known && known[0]?.id === this.firstAnswerId) return;
    await this.load(async () => {
      const page = { limit: MESSAGES_A_PAGE, id_lt: known?.[0]?.id };
      const { messages } = await this.channel().getReplies(id, page);
      const [first] = (state.threads[id] ??= []);
      if (messages.length < page.limit) this.firstAnswerId = first?.id;
    });
  }

  private async load(request: () => Promise<unknown>): Promise<void> {
    this.isLoading.set(true);
    try {
      await request();
      announceChange(this.channel());
    } catch {
      // Once this is over, a list that is still near its end asks again.
      await new Promise((resolve) => setTimeout(resolve, PAUSE_AFTER_FAILURE_MS));
    } finally {
      this.isLoading.set(false);
    }
  }

  protected beginsDay(message: LocalMessage, index: number): boolean {
    const former = this.allMessages()[this.undrawn() + index - 1];
    return !former || !isSameDay(former.created_at, message.created_at);
  }

  protected isToday(date: Date): boolean {
    return isSameDay(date, this.today());
  }
}

const endOf = (id?: string) => document.getElementById(`message-${id}`)?.getBoundingClientRect().bottom;

/** Else it comes with those further up or down. */
function isBetween(
  { created_at }: LocalMessage,
  messages: LocalMessage[],
  { hasNext, hasPrev }: MessageSet['pagination'],
): boolean {
  const [first] = messages;
  const last = messages.at(-1);
  return (
    !(hasPrev && first && created_at < first.created_at) && !(hasNext && last && created_at > last.created_at)
  );
}
