import { ChangeDetectionStrategy, Component, afterRenderEffect, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatbotService } from '../answers/chatbot.service';
import { readAnswer } from '../conversation-view/read-answer';
import { PageLanguageDirective } from '../page-language.directive';

/** By then screen readers have noticed. Whoever goes through the panel should find each answer only once. */
const ANSWER_MS = 5000;

/** What screen readers read out: that an answer is on its way, and the answer once, when it is complete. */
@Component({
  selector: 'qzv-ai-chatbot-news',
  imports: [PageLanguageDirective, TranslatePipe],
  template: `
    @if (isAnswering()) {
      {{ streamingInfo()?.content ?? ('globals.input_waiting' | translate) }}
    } @else {
      <span qzvAiPageLanguage>{{ lastAnswer() }}</span>
    }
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
    const answer = [...this.conversation().querySelectorAll<HTMLElement>('[data-answer]')].at(-1);
    return answer ? readAnswer(answer) : '';
  }
}
