import { ChangeDetectionStrategy, Component, afterRenderEffect, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatbotService } from '../answers/chatbot.service';

/** By then screen readers have noticed. Whoever goes through the panel should find each answer only once. */
const ANSWER_MS = 5000;

/** What screen readers read out: that an answer is on its way, and the answer once, when it is complete. */
@Component({
  selector: 'qzv-ai-chatbot-news',
  imports: [TranslatePipe],
  template: `
    {{ isAnswering() ? (streamingInfo()?.content ?? ('globals.input_waiting' | translate)) : lastAnswer() }}
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'status', class: 'unseen' },
})
export class ChatbotNewsComponent {
  private readonly chatbotService = inject(ChatbotService);
  readonly conversation = input.required<HTMLElement>();

  protected readonly streamingInfo = toSignal(this.chatbotService.streamingInfo$);
  protected readonly isAnswering = this.chatbotService.isAnswering;
  protected readonly lastAnswer = signal('');

  constructor() {
    let wasAnswering = false;
    afterRenderEffect((onCleanup) => {
      const isAnswering = this.isAnswering();
      if (isAnswering === wasAnswering) return;
      wasAnswering = isAnswering;
      this.lastAnswer.set(isAnswering ? '' : this.readLastAnswer());
      const timer = setTimeout(() => this.lastAnswer.set(''), ANSWER_MS);
      onCleanup(() => clearTimeout(timer));
    });
  }

  private readLastAnswer(): string {
    const texts = this.conversation().querySelectorAll<HTMLElement>('[data-answer]');
    return [...texts].at(-1)?.innerText ?? '';
  }
}
