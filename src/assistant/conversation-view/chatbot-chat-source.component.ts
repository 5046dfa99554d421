import { TitleCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { MessageSource } from '../conversation/conversation.models';
import { TooltipDirective } from '../kit/overlay/tooltip.directive';
import { MessageSourceType } from '../vocabulary';

const escapeMarkup = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Where an answer comes from, or the way to the screen that it leads to. */
@Component({
  selector: 'qzv-ai-chatbot-chat-source',
  imports: [TitleCasePipe, TooltipDirective, TranslatePipe],
  template: `
    @if (isScreen()) {
      {{ source().extra.join(' / ') | titlecase }}
    } @else {
      {{ 'globals.source' | translate }}: {{ source().title | translate }}{{ firstDocument() }}
      @if (documents().length > 1) {
        <span qzvAiTooltip [lastingTooltip]="true" [tooltipMsg]="documentList()">
          <button type="button">
            {{ 'globals.and_others' | translate }}.
            <span class="unseen">{{ documents().join(', ') }}</span>
          </button>
        </span>
      }
    }
  `,
  styles: `
    @use '../kit/palette' as *;

    :host {
      color: $grey-500;
      font-size: 0.6lh;
      font-style: italic;
    }

    button {
      font-style: inherit;
      text-decoration: underline;
      text-decoration-style: dotted;
      text-underline-offset: 3px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotChatSourceComponent {
  readonly source = input.required<MessageSource>();

  protected readonly isScreen = computed(() => this.source().type === MessageSourceType.TAKE_ME_TO);
  protected readonly documents = computed(() =>
    this.source().type === MessageSourceType.INTERNAL_PROCEDURES ? this.source().extra : [],
  );
  protected readonly firstDocument = computed(() => {
    const [name] = this.documents();
    return name ? `\xa0- "${name}"` : '';
  });
  protected readonly documentList = computed(() => this.documents().map(escapeMarkup).join('<br>'));
}
