import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** The padlock over a locked tile. Taps go through it to the tile. */
@Component({
  selector: 'orvel-lock-icon',
  imports: [OrvelIconComponent],
  template: `<orvel-icon icon="lock-close" type="filled" />`,
  styles: `
    :host {
      --orvel-icon-size: 78px;
      --orvel-icon-font-size: 38px;
      --orvel-icon-color: var(--orvel-color-base-300);
      --orvel-icon-background: var(--orvel-color-white);
      --orvel-icon-boarder-radius: 20px;
      --orvel-icon-box-shadow: var(--orvel-shadow-2);

      position: absolute;
      top: var(--orvel-lock-icon-top, 35%);
      left: 37%;
      z-index: var(--orvel-z-tile-lock);
      pointer-events: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LockIconComponent {}
