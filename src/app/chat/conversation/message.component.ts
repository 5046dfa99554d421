import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import {
  I18nPipe,
  LinkService,
  OrvelDatePipe,
  OutsideAddressService,
  PlatformService,
  ThemeService,
  hasPhoneShell,
} from '@app/core';
import { AvatarComponent, OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';
import type { Channel, LocalMessage } from 'stream-chat';
import { ChatService } from '../chat.service';
import { latestOf } from '../connection/follow';
import { MessageSummaryPipe } from '../connection/message-summary.pipe';
import { toLinks } from './attachment-links';
import { AttachmentsComponent } from './attachments.component';
import { ConversationAction, MessageActionsService } from './message-actions.service';
import { REACTIONS } from './reactions';
import { splitText } from './split-text';

/** Who writes in the operator's name. */
const SYSTEM_USER = 'System';

const LONG_TOUCH_MS = 500;

/** One message of a conversation. */
@Component({
  selector: 'orvel-chat-message',
  imports: [
    AttachmentsComponent,
    AvatarComponent,
    I18nPipe,
    MessageSummaryPipe,
    OrvelDatePipe,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    CountedPipe,
  ],
  templateUrl: './message.component.html',
  styleUrl: './message.component.scss',
  host: {
    '[class.own]': 'isOwn()',
    '[class.pinned]': 'isPinned()',
    '[class.event]': "message().type === 'system'",
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageComponent {
  private readonly actions = inject(MessageActionsService);
  private readonly chatService = inject(ChatService);
  private readonly connection = this.chatService.connection()!;
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly linkService = inject(LinkService);
  private readonly themeService = inject(ThemeService);
  protected readonly isMobile = inject(PlatformService).isMobile;

  readonly channel = input.required<Channel>();
  readonly message = input.required<LocalMessage>();
  /** By everybody else. */
  readonly isRead = input(false);

  readonly isInThread = input(false);
  /** In the list of those, which has no field to answer in. */
  readonly isPinned = input(false);
  readonly acted = output<ConversationAction>();

  protected readonly isOwn = computed(
    () => this.message().user?.id === this.channel().getClient().userID && this.message().type !== 'system',
  );
  protected readonly picture = computed(() => {
    const { user } = this.message();
    return user?.id === SYSTEM_USER ? this.themeService.getNavIconUrl() : user?.image;
  });
  protected readonly links = computed(() => toLinks(this.message().attachments ?? []));
  protected readonly quoted = computed(() => {
    const quoted = this.message().quoted_message;
    return quoted && latestOf(this.channel(), quoted);
  });
  protected readonly quotedPicture = computed(() => {
    const { attachments, type } = this.quoted() ?? {};
    return type === 'deleted' ? undefined : toLinks(attachments ?? []).find(({ isPicture }) => isPicture);
  });
  protected readonly parts = computed(() => {
    const { mentioned_users = [], text = '' } = this.message();
    return splitText(
      text,
      (mentioned_users ?? []).map(({ id, name }) => name || id),
    );
  });

  protected readonly reactions = computed(() => {
    const { own_reactions, reaction_groups } = this.message();
    return REACTIONS.flatMap((reaction) => {
      const count = reaction_groups?.[reaction.type]?.count;
      const isOwn = !!own_reactions?.some(({ type }) => type === reaction.type);
      return count ? { ...reaction, count, isOwn } : [];
    });
  });
  protected readonly canAct = computed(() => {
    const { status, type } = this.message();
    return type !== 'deleted' && type !== 'system' && status !== 'failed' && status !== 'sending';
  });
  private press?: ReturnType<typeof setTimeout>;
  private hasOpenedMenu = false;

  constructor() {
    // Its menu has given the focus back to a button that goes.
    effect(() => {
      if (this.message().type === 'deleted' && this.element.contains(document.activeElement))
        this.focusList();
    });
  }

  /** By its button, whose place the menu finds by itself, where a mouse was pressed, or beside what a finger covers. */
  protected openMenu(event?: PointerEvent | MouseEvent, bubble?: Element): void {
    if (!this.canAct()) return;
    event?.preventDefault();
    this.hasOpenedMenu = true;
    this.endPress(); // some phones tell of a long touch, too
    const isTouch = event && 'pointerType' in event && event.pointerType === 'touch';
    const place = (isTouch && bubble) || event || { x: 0, y: 0 };
    const offered: ConversationAction[] = this.isInThread() ? ['quote', 'edit'] : ['quote', 'thread', 'edit'];
    this.actions
      .open(this.channel(), this.message(), place, this.isPinned() ? [] : offered)
      .subscribe((action) => this.acted.emit(action));
  }

  /** iPhones tell of no long touch. */
  protected startPress(event: PointerEvent, bubble: Element): void {
    this.hasOpenedMenu = false;
    if (event.pointerType === 'touch')
      this.press = setTimeout(() => this.openMenu(event, bubble), LONG_TOUCH_MS);
  }

  protected endPress(): void {
    clearTimeout(this.press);
  }

  /** Lifting the finger would choose what the menu has under it. */
  protected endTouch(event: Event): void {
    if (this.hasOpenedMenu) event.preventDefault();
  }

  protected react(type: string): void {
    this.actions.act(type, this.channel(), this.message());
  }

  /** A browser has another window for a page of the app. On a phone the chats cover it. */
  protected async openLink(event: Event, address: string): Promise<void> {
    event.preventDefault();
    if (!hasPhoneShell()) return void this.outsideAddressService.open(address);
    if (await this.linkService.open(address)) this.chatService.changeView('off');
  }

  protected openThread(): void {
    this.acted.emit('thread');
  }

  protected sendAgain(): void {
    this.focusList();
    void this.connection.unsentMessages.send(this.channel(), this.message());
  }

  protected giveUp(): void {
    this.focusList();
    this.connection.unsentMessages.remove(this.message().id);
  }

  /** The button that was pressed goes. */
  private focusList(): void {
    this.element.closest<HTMLElement>('[tabindex="0"]')?.focus();
  }
}
