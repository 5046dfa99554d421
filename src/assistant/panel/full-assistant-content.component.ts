import { ChangeDetectionStrategy, Component, ElementRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChatbotService } from '../answers/chatbot.service';
import { AiButtonService } from '../elements/ai-button.service';
import { PillButtonComponent } from '../kit/buttons/pill-button.component';
import { IconComponent } from '../kit/icon/icon.component';
import { CdkOverlayContainerDirective } from '../kit/overlay/cdk-overlay-container.directive';
import { ConversationType } from '../vocabulary';
import { ChatbotComponent } from './chatbot.component';
import { FullAssistantNavComponent } from './full-assistant-nav.component';

@Component({
  selector: 'qzv-ai-full-assistant-content',
  imports: [
    CdkOverlayContainerDirective,
    ChatbotComponent,
    FullAssistantNavComponent,
    IconComponent,
    PillButtonComponent,
    TranslatePipe,
  ],
  template: `
    <section qzvAiCdkOverlayContainer qzvAiTooltipBase [attr.aria-label]="'globals.ai_assistant' | translate">
      <qzv-ai-full-assistant-nav (clickClose)="close()">
        @if (isInitialized() && messages().length) {
          <qzv-ai-pill-button
            size="small"
            theme="brand"
            [text]="'globals.new_chat' | translate"
            [disabled]="isAnswering()"
            (click)="newChat()"
          >
            <qzv-ai-icon left name="Edit-1" />
          </qzv-ai-pill-button>
        }
      </qzv-ai-full-assistant-nav>
      <qzv-ai-chatbot [type]="type" />
    </section>
  `,
  styleUrl: './full-assistant-content.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FullAssistantContentComponent {
  private readonly aiButtonService = inject(AiButtonService);
  private readonly chatbotService = inject(ChatbotService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly type = ConversationType.ORVEL_OS;
  protected readonly messages = toSignal(this.chatbotService.messages$, { requireSync: true });
  protected readonly isAnswering = this.chatbotService.isAnswering;
  protected readonly isInitialized = toSignal(this.chatbotService.initialized$);

  protected newChat(): void {
    this.host.querySelector('textarea')?.focus(); // the pressed button goes
    this.chatbotService.startEmptyChat();
  }

  protected close(): void {
    this.aiButtonService.toggleAssistantVisibility();
  }
}
