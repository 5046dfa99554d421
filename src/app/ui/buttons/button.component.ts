import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ButtonSize, ButtonStyle } from './button.models';

/** A text button. Listen to clicks on the element itself: a disabled button lets none through. */
@Component({
  selector: 'orvel-button',
  template: `
    <button
      class="button hit-area"
      [class]="['button--' + style(), 'button--' + size()]"
      [class.disabled]="disabled()"
      [class.button--disabled]="disabled()"
      [type]="type()"
      [disabled]="disabled()"
    >
      <ng-content />
    </button>
  `,
  styleUrl: './button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonComponent {
  readonly disabled = input(false);
  readonly type = input<'button' | 'submit' | 'reset'>('button');
  readonly style = input<ButtonStyle>('primary');
  readonly size = input<ButtonSize>('large');
}
