import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The lower right corner of the screen, where floating buttons stand above one another. */
@Component({
  selector: 'orvel-fab',
  template: '<ng-content />',
  styles: `
    :host {
      position: fixed;
      right: 0;
      bottom: calc(var(--orvel-safe-bottom) + var(--orvel-mob-menu-height));
      z-index: var(--orvel-z-floating);
      display: flex;
      flex-direction: column;
      align-items: flex-end;
      gap: var(--orvel-space-12);
      margin: var(--orvel-space-16);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FabComponent {}
