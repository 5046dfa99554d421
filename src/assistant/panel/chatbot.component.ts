import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatbotService } from '../answers/chatbot.service';
import { warmUp } from '../conversation/markdown-to-html';
import { TextareaComponent } from '../kit/fields/textarea.component';
import { LoadingDotsComponent } from '../kit/loading/loading-dots.component';
import { ConversationType, MessageRole } from '../vocabulary';
import { MarkdownComponent } from './markdown.component';

/** A conversation, and the field for the next question. */
@Component({
  selector: 'qzv-ai-chatbot',
  imports: [LoadingDotsComponent, MarkdownComponent, TextareaComponent, TranslatePipe],
  templateUrl: './chatbot.component.html',
  styleUrl: './chatbot.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotComponent implements OnInit {
  private readonly chatbotService = inject(ChatbotService);
  readonly type = input.required<ConversationType>();

  protected readonly User = MessageRole.User;
  protected readonly messages = toSignal(this.chatbotService.messages$, { requireSync: true });
  protected readonly streamingInfo = toSignal(this.chatbotService.streamingInfo$);
  protected readonly isInitialized = toSignal(this.chatbotService.initialized$, { requireSync: true });
  private readonly waiting = toSignal(this.chatbotService.waiting$);
  protected readonly isWaiting = computed(() => !!this.waiting());

  private readonly question = new FormControl(this.chatbotService.draft, { nonNullable: true });
  protected readonly form = new FormGroup({ question: this.question });
  private readonly field = viewChild.required(TextareaComponent);

  constructor() {
    // The panel may close at any time, and opens again with what was typed.
    this.question.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((text) => (this.chatbotService.draft = text));
    afterNextRender(() => this.field().textareaEl().nativeElement.focus());
    warmUp();
  }

  ngOnInit(): void {
    this.chatbotService.init(this.type());
  }

  protected send(): void {
    const question = this.question.value.trim();
    if (question) this.chatbotService.sendUserMessage(question);
  }
}
