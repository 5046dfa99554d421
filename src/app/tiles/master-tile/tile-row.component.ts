import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A fact about the item, with a small icon: its date, its place … */
@Component({
  selector: 'orvel-tile-row',
  imports: [OrvelIconComponent],
  template: `
    @if (icon()) {
      <orvel-icon type="filled" [icon]="icon()" />
    }
    <span><ng-content /></span>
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

    span {
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileRowComponent {
  readonly icon = input<string>();
}
