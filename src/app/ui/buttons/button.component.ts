import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  effect,
  inject,
  input,
} from '@angular/core';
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

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    let hadFocus = false;
    // Browsers take the focus from a button that is blocked while it sends. It comes back with the next try.
    effect(() => {
      if (this.disabled()) hadFocus = element.contains(document.activeElement);
    });
    afterRenderEffect(() => {
      if (this.disabled() || !hadFocus) return;
      hadFocus = false;
      if (document.activeElement === document.body) element.querySelector('button')?.focus();
    });
  }
}
