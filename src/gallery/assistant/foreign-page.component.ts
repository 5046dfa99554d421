import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { SALES } from './sales.component';
import { startAssistant } from './start-assistant';

/** Another product's page: dark, in a serif font, with the root's usual size, and with styles for any element. */
@Component({
  selector: 'orvel-root',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nav>
      <qzv-ai-full-assistant-button />
      <p>Tables, bills and everything else that a host's menu may hold</p>
    </nav>
    <div class="view">
      <main>
        <qzv-ai-smart-assistant [smartContext]="sales">
          <h1>Sales by outlet <qzv-ai-smart-assistant-button /></h1>
          <p>Rooftop bar: 2016 covers, 38304 €</p>
          <p>Garden café: 1730 covers, 15224 €</p>
        </qzv-ai-smart-assistant>
        <p>Room service: 412 covers, 11948 €</p>
      </main>
      <qzv-ai-full-assistant />
    </div>
  `,
  styleUrls: ['../../assistant/theme/theme.scss', './foreign-page.component.scss'],
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ForeignPageComponent {
  protected readonly sales = SALES;

  constructor() {
    void startAssistant();
  }
}
