import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  ElementRef,
  computed,
  inject,
  input,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { openWindow } from '@shared/open-window';
import { completeAddress, readWebAddress } from '@shared/read-web-address';
import { AiProvider } from '../answers/ai-provider';
import type { MessageAttachment } from '../conversation/conversation.models';
import { ActionButtonComponent } from '../kit/buttons/action-button.component';
import { SimpleCardComponent } from '../kit/containers/simple-card.component';
import { IconComponent } from '../kit/icon/icon.component';
import { LinkComponent } from '../kit/text/link.component';
import { openScreen } from '../panel/open-screen';
import { InteractionType, MessageAttachmentType, MessageTool } from '../vocabulary';

/** Leads to a screen of the page, or opens an article in a window of its own. Other addresses aren't shown. */
@Component({
  selector: 'qzv-ai-chatbot-chat-attachment',
  imports: [ActionButtonComponent, IconComponent, LinkComponent, SimpleCardComponent, TranslatePipe],
  template: `
    @if (address(); as address) {
      @if (leadsToScreen()) {
        <qzv-ai-link
          [text]="'globals.go_to_screen' | translate"
          [url]="address"
          [disabled]="disabled()"
          (click)="goToScreen(address)"
        >
          <qzv-ai-icon right name="Expand-chart" />
        </qzv-ai-link>
      } @else {
        <qzv-ai-simple-card
          [title]="'globals.learn_more' | translate"
          [attr.data-url]="address"
          [thin]="true"
          [clickable]="true"
          [grayBg]="true"
          (click)="openArticle(address)"
        >
          <qzv-ai-action-button main class="picture" iconName="Help-guide" size="L" />
          <qzv-ai-action-button actions iconName="Arrow-right" color="white" />
        </qzv-ai-simple-card>
      }
    }
  `,
  styles: `
    @use '../kit/palette' as *;

    :host:empty {
      display: none;
    }

    qzv-ai-simple-card {
      width: 280px;
      max-width: 100%;
    }

    qzv-ai-link {
      --qzv-ai-icon-size: 14px;
    }

    .picture {
      --qzv-ai-action-button-background-color: color-mix(in srgb, #{$brand-300} 10%, transparent);
      --qzv-ai-action-button-icon-color: #{$brand-300};
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotChatAttachmentComponent {
  private readonly aiProvider = inject(AiProvider);
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly attachment = input.required<MessageAttachment>();
  readonly messageId = input<number>();
  readonly internalTool = input<MessageTool>();
  readonly disabled = input(false);

  protected readonly leadsToScreen = computed(() => this.internalTool() === MessageTool.TAKE_ME_TO);
  protected readonly address = computed(() => {
    const { type, url } = this.attachment();
    if (!url || type !== MessageAttachmentType.Link || this.internalTool() === MessageTool.UNKNOWN)
      return undefined;
    try {
      return readWebAddress(new URL(completeAddress(url), this.document.baseURI).href);
    } catch {
      return undefined;
    }
  });

  protected openArticle(address: string): void {
    openWindow(address);
  }

  protected goToScreen(address: string): void {
    const messageId = this.messageId();
    if (!messageId) return;
    this.aiProvider
      .sendMessageInteraction(messageId, InteractionType.ClickTakeMeTo, this.attachment().id)
      .catch(console.error);
    openScreen(this.host, address);
  }
}
