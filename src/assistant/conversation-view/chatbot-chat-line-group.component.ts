import { DatePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Who has written a message, and when, above its bubbles. */
@Component({
  selector: 'qzv-ai-chatbot-chat-line-group',
  imports: [DatePipe],
  template: `
    <header>
      <ng-content select="[avatar]" />
      @if (name()) {
        <strong>{{ name() }}</strong>
      }
      @if (knownDate(); as date) {
        @if (name()) {
          <span aria-hidden="true">·</span>
        }
        <time [attr.datetime]="date.toISOString()">{{ date | date: dateFormat() }}</time>
      }
    </header>
    <ng-content />
  `,
  styles: `
    @use '../kit/palette' as *;

    :host {
      display: grid;
      grid-template-columns: minmax(0, auto);
      justify-items: inherit;
      gap: 4px;
    }

    header {
      display: flex;
      align-items: center;
      gap: 6px;
      color: $grey-500;
    }

    header:empty {
      display: none;
    }

    strong {
      color: $grey-700;
      font-weight: 700;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotChatLineGroupComponent {
  readonly name = input('');
  readonly date = input<Date>();
  readonly dateFormat = input('HH:mm');

  /** Some stored messages don't tell when they were written. */
  protected readonly knownDate = computed(() => {
    const date = this.date();
    return date && !isNaN(date.getTime()) ? date : undefined;
  });
}
