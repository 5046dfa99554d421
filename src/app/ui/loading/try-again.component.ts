import { ChangeDetectionStrategy, Component } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent } from '../buttons/button.component';

/** In the place of what could not be fetched. Browsers ask for its code again only when the whole app is loaded anew. */
@Component({
  selector: 'orvel-try-again',
  imports: [ButtonComponent, I18nPipe],
  template: `
    <p>{{ 'common.error' | i18n }}</p>
    <orvel-button size="small" (click)="loadAppAnew()">{{ 'common.try-again' | i18n }}</orvel-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: var(--orvel-space-12);
      padding: var(--orvel-space-12) var(--orvel-space-16);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TryAgainComponent {
  protected loadAppAnew(): void {
    location.reload();
  }
}
