import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import type { StreamingAgentResponse } from '../answers/streaming-agent-response.mapper';
import type { AssistantMessage, MessageSuggestion } from '../conversation/conversation.models';
import { IconButtonComponent } from '../kit/buttons/icon-button.component';
import { PillButtonComponent } from '../kit/buttons/pill-button.component';
import { IconComponent } from '../kit/icon/icon.component';
import { ToastService } from '../kit/overlay/toast.service';
import { PageLanguageDirective } from '../page-language.directive';
import { MarkdownComponent } from '../panel/markdown.component';
import { FeedbackType, MessageInteractionSource, MessageStateType } from '../vocabulary';
import { ChatbotChatAttachmentComponent } from './chatbot-chat-attachment.component';
import { ChatbotChatLineBoxComponent } from './chatbot-chat-line-box.component';
import { ChatbotChatLineGroupComponent } from './chatbot-chat-line-group.component';
import { ChatbotChatSourceComponent } from './chatbot-chat-source.component';
import { readAnswer } from './read-answer';

/** An answer, and what the user can do with it. */
@Component({
  selector: 'qzv-ai-chatbot-chat-line-group-system',
  imports: [
    ChatbotChatAttachmentComponent,
    ChatbotChatLineBoxComponent,
    ChatbotChatLineGroupComponent,
    ChatbotChatSourceComponent,
    IconButtonComponent,
    IconComponent,
    MarkdownComponent,
    PageLanguageDirective,
    PillButtonComponent,
    TranslatePipe,
  ],
  templateUrl: './chatbot-chat-line-group-system.component.html',
  styleUrl: './chatbot-chat-line-group-system.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.--loading]': 'isWaiting()' },
})
export class ChatbotChatLineGroupSystemComponent {
  private readonly aiProvider = inject(AiProvider);
  private readonly chatbotService = inject(ChatbotService);
  private readonly toastService = inject(ToastService);
  private readonly translate = inject(TranslateService);

  readonly message = input.required<AssistantMessage>();
  readonly streamingInfo = input<StreamingAgentResponse>();
  readonly first = input(false);
  readonly last = input(false);
  /** What can be done with an answer may follow its words: both at once take a phone too long. */
  readonly hasActions = input(true);

  protected readonly Feedback = FeedbackType;
  protected readonly isLocked = this.chatbotService.isAnswering;
  private readonly feedback = linkedSignal(() => this.message().feedback);
  private readonly text = viewChild<unknown, ElementRef<HTMLElement>>('text', { read: ElementRef });
  private readonly copy = viewChild<unknown, ElementRef<HTMLElement>>('copy', { read: ElementRef });

  protected readonly isWaiting = computed(() => this.message().state === MessageStateType.WAITING);
  protected readonly isComplete = computed(
    () => this.hasActions() && !this.isWaiting() && this.message().state !== MessageStateType.TYPING,
  );
  protected readonly status = computed(() => (this.isWaiting() ? this.streamingInfo()?.content : undefined));
  protected readonly canRate = computed(() => !!this.message().id && !this.feedback());
  protected readonly canRetry = computed(() => this.last() && !this.first());
  protected readonly canChoose = computed(() => {
    const { id, suggestions } = this.message();
    return !!id && this.last() && !this.isLocked() && !suggestions?.some(({ selected }) => selected);
  });

  protected clickSuggestion(chosen: MessageSuggestion): void {
    const { id: messageId, suggestions } = this.message();
    if (!messageId || !this.canChoose()) return;
    this.chatbotService.changeMessage(messageId, {
      suggestions: suggestions?.map((one) => (one === chosen ? { ...one, selected: true } : one)),
    });
    if (chosen.id) this.aiProvider.updateSelectedSuggestion(messageId, chosen.id).catch(console.error);
    this.chatbotService.sendUserMessage(chosen.value, MessageInteractionSource.SuggestionClick);
  }

  /** Thanks at once, and takes that back when the service hasn't got it. */
  protected async sendFeedback(feedbackType: FeedbackType): Promise<void> {
    const { id } = this.message();
    if (!id || !this.canRate()) return;
    this.keepFocus();
    this.feedback.set({ feedbackType });
    this.chatbotService.changeMessage(id, { feedback: { feedbackType } });
    try {
      await this.aiProvider.sendFeedback(id, feedbackType);
    } catch {
      this.chatbotService.changeMessage(id, { feedback: undefined });
      this.showError();
    }
  }

  protected onClickResend(): void {
    this.keepFocus();
    this.chatbotService.resendMessage(this.message());
  }

  /** Copies what can be read on the screen, one line for each block. */
  protected async copyClipboard(): Promise<void> {
    const element = this.text()?.nativeElement;
    const text = element && readAnswer(element).replace(/\n{2,}/g, '\n');
    if (!text) return;
    try {
      await navigator.clipboard.writeText(text);
      this.toastService.openSuccess('', this.translate.instant('globals.copy_clipboard'));
    } catch {
      this.showError();
    }
  }

  /** The pressed button goes. */
  private keepFocus(): void {
    this.copy()?.nativeElement.querySelector('button')?.focus();
  }

  private showError(): void {
    this.toastService.openError('', this.translate.instant('globals.error'));
  }
}
