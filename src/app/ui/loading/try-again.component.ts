import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { loadAnew } from '@shared/load-anew';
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
  private readonly notificationService = inject(NotificationService);

  protected async loadAppAnew(): Promise<void> {
    if (!(await loadAnew())) this.notificationService.showToast('error', 'error.no-connection-title');
  }
}
