import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { TileShift } from '../model/tile';

/** A fact about the item, with a small icon: its date, its place … Or its shifts, each with the job on a line. */
@Component({
  selector: 'orvel-tile-row',
  imports: [OrvelIconComponent],
  template: `
    @if (icon()) {
      <orvel-icon type="filled" [icon]="icon()" />
    }
    <span class="text">
      <ng-content />
      @for (shift of shifts(); track $index) {
        <span class="shift">
          {{ shift.time }}
          @if (shift.jobPosition) {
            <span class="job" [style.--job-color]="shift.jobColor">{{ shift.jobPosition }}</span>
          }
        </span>
      }
    </span>
  `,
  styles: `
    :host {
      --orvel-icon-size: 24px;
      --orvel-icon-font-size: 14px;
      --orvel-icon-color: var(--orvel-color-base-300);
      --orvel-icon-background: var(--orvel-color-base-50);
      --orvel-icon-boarder-radius: 7px;

      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }

    .text {
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .shift + .shift {
      display: block;
    }

    .job {
      margin-left: 6px;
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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileRowComponent {
  readonly icon = input<string>();
  readonly shifts = input<readonly Partial<TileShift>[]>();
}
