import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { JobComponent } from '@app/widgets/components';
import { TileShift } from '../model/tile';

/** A fact about the item, with a small icon: its date, its place … Or its shifts, each with the job on a line. */
@Component({
  selector: 'orvel-tile-row',
  imports: [JobComponent, OrvelIconComponent],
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
            <orvel-job [color]="shift.jobColor">{{ shift.jobPosition }}</orvel-job>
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

    /* Large letters need that room themselves. */
    @container (width < 20rem) {
      orvel-icon {
        display: none;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileRowComponent {
  readonly icon = input<string>();
  readonly shifts = input<readonly Partial<TileShift>[]>();
}
