import { ChangeDetectionStrategy, Component } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelSpinnerComponent } from '@app/ui/components';

/** Covers the screen while a sign-in is under way. */
@Component({
  selector: 'orvel-sign-in-wait',
  imports: [I18nPipe, OrvelSpinnerComponent],
  template: `
    <orvel-spinner />
    <span class="visually-hidden">{{ 'common.loading-content' | i18n }}</span>
    <ng-content />
  `,
  styles: `
    :host {
      position: fixed;
      inset: 0;
      z-index: var(--orvel-z-backdrop);
      display: grid;
      place-content: center;
      justify-items: center;
      gap: var(--orvel-space-24);
      background: var(--orvel-veil-color);
      animation: appear var(--orvel-duration-panel);
      --orvel-spinner-color: var(--orvel-color-white);
    }

    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `,
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SignInWaitComponent {}
