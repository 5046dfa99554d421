import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { CloseButtonComponent } from '../kit/buttons/close-button.component';

@Component({
  selector: 'qzv-ai-smart-assistant-header',
  imports: [CloseButtonComponent],
  template: `
    @if (title()) {
      <h2>{{ title() }}</h2>
    }
    <qzv-ai-close-button (click)="clickClose.emit()" />
  `,
  styles: `
    @use '../kit/palette' as *;

    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      padding: calc(12px + var(--qzv-ai-assistant-device-padding-top, 0px)) 12px 12px;
      background: $brand-300;
      color: white;

      --qzv-ai-icon-size: 20px;
    }

    h2 {
      flex: 1;
      font-size: inherit;
      font-weight: 600;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' },
})
export class SmartAssistantHeaderComponent {
  readonly title = input('');
  // Callers may set these. The bar keeps the brand's colour.
  readonly background = input<string>();
  readonly color = input<string>();
  readonly clickClose = output();
}
