import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OrvelSpinnerComponent } from './orvel-spinner.component';

/** Lies over the page while a panel that the user has opened is on its way. */
@Component({
  selector: 'orvel-page-wait',
  imports: [OrvelSpinnerComponent],
  template: '<orvel-spinner />',
  styles: `
    :host {
      position: fixed;
      inset: auto 0 50%;
      z-index: var(--orvel-z-drawer);
      width: fit-content;
      margin: auto;
      padding: var(--orvel-space-16);
      border-radius: var(--orvel-radius-round);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-2);
      animation: wait 1ms 300ms backwards; /* a quick answer needs no sign */
    }

    @keyframes wait {
      from {
        opacity: 0;
      }
    }
  `,
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageWaitComponent {}
