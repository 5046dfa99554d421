import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** The short name of the job of a shift, behind its time, with a dot in the colour that the plan gives it. */
@Component({
  selector: 'orvel-job',
  template: '<ng-content />',
  styles: `
    :host {
      margin-left: 6px;
      font: var(--orvel-text-body-small);
      font-weight: 600;
      text-transform: uppercase;
      white-space: nowrap;

      &::before {
        content: '';
        display: inline-block;
        width: 6px;
        height: 6px;
        margin-right: 5px;
        border-radius: 50%;
        background: var(--job-color);
        vertical-align: middle;
      }
    }
  `,
  host: { '[style.--job-color]': 'color()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class JobComponent {
  readonly color = input<string>();
}
