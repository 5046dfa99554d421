import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'orvel-button-cancel',
  template: `<button type="button"><ng-content /></button>`,
  styles: `
    :host {
      display: flex;
    }

    button {
      width: var(--orvel-button-width);
      min-height: var(--orvel-button-height, 5.5rem);
      padding: 0 1.8rem;
      border-radius: var(--orvel-button-radius);
      background: var(--orvel-color-base-100);
      color: var(--orvel-color-base-400);
      font: var(--orvel-text-label);
      transition:
        background var(--orvel-duration-step),
        color var(--orvel-duration-step);
    }

    @media (hover: hover) {
      button:hover {
        background: var(--orvel-color-base-400);
        color: var(--orvel-color-white);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonCancelComponent {}
