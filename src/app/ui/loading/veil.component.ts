import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OrvelSpinnerComponent } from './orvel-spinner.component';

/** Covers its page while that sends something, except for the way out in the header. */
@Component({
  selector: 'orvel-veil',
  imports: [OrvelSpinnerComponent],
  template: '<orvel-spinner />',
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 1;
      display: grid;
      place-items: center;
      background: rgb(255 255 255 / 0.7);
    }
  `,
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VeilComponent {}
