/*
 * Shows one number in large type with a caption under it, both handed in by the parent. With
 * neither bound it reads 0 above an empty caption.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A number, and below it what it counts. */
@Component({
  selector: 'orvel-counter',
  template: `
    <p class="count">{{ counter() }}</p>
    <p class="label">{{ label() }}</p>
  `,
  styles: `
    :host {
      text-align: center;
    }

    .count {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-figure);
      font-size: 2.8rem;
      line-height: 3.6rem;
    }

    .label {
      color: var(--orvel-text-color-secondary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CounterComponent {
  readonly label = input('');
  readonly counter = input(0);
}
