import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { CdkOverlayContainerDirective } from '../kit/overlay/cdk-overlay-container.directive';
import { ConversationType } from '../vocabulary';
import { ChatbotComponent } from './chatbot.component';
import { SmartAssistantHeaderComponent } from './smart-assistant-header.component';

@Component({
  selector: 'qzv-ai-smart-assistant-content',
  imports: [CdkOverlayContainerDirective, ChatbotComponent, SmartAssistantHeaderComponent],
  template: `
    <section qzvAiCdkOverlayContainer qzvAiTooltipBase>
      <qzv-ai-smart-assistant-header title="Smart Analysis" (clickClose)="closed.emit()" />
      <qzv-ai-chatbot [type]="type" />
    </section>
  `,
  styles: `
    section {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      padding-bottom: var(--qzv-ai-assistant-device-padding-bottom, 0px);
    }

    qzv-ai-chatbot {
      margin: 12px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SmartAssistantContentComponent {
  readonly closed = output();
  protected readonly type = ConversationType.SMART_ANALYSIS;
}
