import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnInit,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatbotService } from '../answers/chatbot.service';
import { ChatbotChatLineGroupSystemComponent } from '../conversation-view/chatbot-chat-line-group-system.component';
import { ChatbotChatLineGroupUserComponent } from '../conversation-view/chatbot-chat-line-group-user.component';
import { ChatbotEmptyStateComponent } from '../conversation-view/chatbot-empty-state.component';
import type { AssistantMessage } from '../conversation/conversation.models';
import { warmUp } from '../conversation/markdown-converter';
import { ChatbotChatFooterComponent } from '../input-bar/chatbot-chat-footer.component';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { ConversationType, MessageRole, MessageStateType } from '../vocabulary';
import { ChatbotNewsComponent } from './chatbot-news.component';

/** As many messages as are drawn in one go. A phone needs some milliseconds for each. */
const MESSAGES_AT_ONCE = 3;

/** A conversation, and the field for the next question. */
@Component({
  selector: 'qzv-ai-chatbot',
  imports: [
    ChatbotChatFooterComponent,
    ChatbotChatLineGroupSystemComponent,
    ChatbotChatLineGroupUserComponent,
    ChatbotEmptyStateComponent,
    ChatbotNewsComponent,
    TranslatePipe,
  ],
  templateUrl: './chatbot.component.html',
  styleUrl: './chatbot.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotComponent implements OnInit {
  private readonly chatbotService = inject(ChatbotService);
  protected readonly user = inject(AssistantUserService);
  readonly type = input.required<ConversationType>();

  protected readonly User = MessageRole.User;
  protected readonly messages = toSignal(this.chatbotService.messages$, { requireSync: true });
  protected readonly streamingInfo = toSignal(this.chatbotService.streamingInfo$);
  protected readonly isInitialized = toSignal(this.chatbotService.initialized$, { requireSync: true });
  protected readonly isAnswering = this.chatbotService.isAnswering;

  private readonly conversationId = toSignal(this.chatbotService.conversationId$);
  protected readonly isWelcoming = computed(
    () =>
      this.type() === ConversationType.ORVEL_OS &&
      this.isInitialized() &&
      !this.conversationId() &&
      !this.messages().length,
  );
  private readonly openedAt = new Date();
  private readonly scroll = viewChild.required<ElementRef<HTMLElement>>('scroll');
  private readonly start = viewChild.required<ElementRef<HTMLElement>>('start');
  // A phone draws the panel, then the last message, the field and all else, with time to answer in between.
  private readonly isPrepared = signal(false);
  protected readonly hasField = signal(false);
  protected readonly isReadable = signal(false);
  /** A stored conversation opens with its last message. What stands above follows as there is room, or a scroll. */
  private readonly firstDrawn = linkedSignal<AssistantMessage[], number>({
    source: this.messages,
    computation: ({ length }, previous) =>
      previous?.source.length && length ? previous.value : Math.max(0, length - 1),
  });
  protected readonly lines = computed(() => {
    if (!this.isPrepared()) return [];
    return this.messages()
      .map((message, index) => ({ message, index, entrance: this.entranceOf(message) }))
      .filter(({ message, index }) => !message.hidden && index >= this.firstDrawn());
  });

  constructor() {
    setTimeout(() => this.isPrepared.set(true));
    afterRenderEffect(() => {
      const next = [this.hasField, this.isReadable].find((isDrawn) => !isDrawn());
      if (this.isPrepared() && next) requestAnimationFrame(() => setTimeout(() => next.set(true)));
    });
    effect(() => this.isReadable() && warmUp()); // for the next answer
    effect((onCleanup) => {
      if (!this.isReadable() || !this.firstDrawn()) return;
      const observer = new IntersectionObserver(
        (entries) => {
          if (entries.some(({ isIntersecting }) => isIntersecting))
            this.firstDrawn.update((index) => Math.max(0, index - MESSAGES_AT_ONCE));
        },
        { root: this.scroll().nativeElement, rootMargin: '100% 0px' },
      );
      observer.observe(this.start().nativeElement);
      onCleanup(() => observer.disconnect());
    });
    // Whoever asks wants to see the answer, wherever they have been reading.
    afterRenderEffect(() => {
      if (this.isAnswering()) this.scroll().nativeElement.scrollTop = 0;
    });
  }

  ngOnInit(): void {
    this.chatbotService.init(this.type());
  }

  /** Only what is new slides in, and no answer that is there at once. */
  private entranceOf({ createdAt, role, state }: AssistantMessage): string {
    if (!(createdAt > this.openedAt)) return '';
    if (role === MessageRole.User) return 'from-right';
    return state === MessageStateType.WAITING ? 'from-left' : '';
  }
}
