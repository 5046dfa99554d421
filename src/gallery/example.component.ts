import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A card with a few states of one component. The class "wide" gives it the whole row. */
@Component({
  selector: 'gallery-example',
  template: `
    <h3>{{ name() }}</h3>
    <div class="states"><ng-content /></div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-16);
      align-content: start;
      min-width: 0;
      padding: var(--orvel-space-24);
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
    }

    :host(.wide) {
      grid-column: 1 / -1;
    }

    .states {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--orvel-space-12);
      min-width: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExampleComponent {
  readonly name = input.required<string>();
}
