import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LoadingDotsComponent } from '../kit/loading/loading-dots.component';
import { ChatbotChatLineSideType } from '../vocabulary';

/** One bubble, with whatever its caller puts into it. */
@Component({
  selector: 'qzv-ai-chatbot-chat-line-box',
  imports: [LoadingDotsComponent],
  template: `
    @if (waiting()) {
      <qzv-ai-loading-dots />
    } @else {
      <ng-content />
    }
  `,
  styles: `
    @use '../kit/palette' as *;

    :host {
      display: grid;
      grid-template-columns: minmax(0, auto);
      gap: 16px;
      max-width: 100%;
      padding: 10px;
      border-radius: 2px 8px 8px;
      background: white;
      overflow-wrap: anywhere;
    }

    :host(.--right) {
      border-radius: 8px 2px 8px 8px;
      background: $brand-300;
      color: white;
      white-space: pre-line;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': '`--${side()}`' },
})
export class ChatbotChatLineBoxComponent {
  readonly side = input<`${ChatbotChatLineSideType}`>(ChatbotChatLineSideType.LEFT);
  readonly waiting = input(false);
}
