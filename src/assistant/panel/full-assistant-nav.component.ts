import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { CloseButtonComponent } from '../kit/buttons/close-button.component';

/** The bar above the conversation. Wide screens close the panel by the button that has opened it. */
@Component({
  selector: 'qzv-ai-full-assistant-nav',
  imports: [CloseButtonComponent],
  template: `
    <ng-content select="qzv-ai-pill-button" />
    <qzv-ai-close-button (click)="clickClose.emit()" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 10px;
      padding-top: var(--qzv-ai-assistant-device-padding-top, 0px);
    }

    qzv-ai-close-button {
      display: none;
      margin-inline-start: auto;

      --qzv-ai-icon-size: 26px;
    }

    @media (width <= 904px) {
      :host {
        min-height: calc(60px + var(--qzv-ai-assistant-device-padding-top, 0px));
        padding: calc(8px + var(--qzv-ai-assistant-device-padding-top, 0px)) 16px 8px;
        background: white;
      }

      qzv-ai-close-button {
        display: block;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FullAssistantNavComponent {
  readonly clickClose = output();
}
