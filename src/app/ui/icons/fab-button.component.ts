import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A round button for projected content. A disabled one only looks so: its clicks still reach the host screen. */
@Component({
  selector: 'orvel-fab-button',
  template: `
    <button
      type="button"
      class="hit-area"
      [class]="'fab-button--' + size()"
      [class.fab-button--disabled]="disabled()"
    >
      <ng-content />
    </button>
  `,
  styleUrl: './fab-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FabButtonComponent {
  readonly disabled = input(false);
  readonly size = input<'small' | 'default' | 'large'>('default');
}
