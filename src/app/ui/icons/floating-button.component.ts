import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { OrvelIconComponent } from './orvel-icon.component';

/** Its "aria-label" is the button's name. */
@Component({
  selector: 'orvel-floating-button',
  imports: [OrvelIconComponent],
  template: `
    <button
      type="button"
      class="hit-area"
      [class]="'floating-button--' + size()"
      [class.floating-button--selected]="selected()"
      [class.floating-button--disabled]="disabled()"
      [disabled]="disabled()"
      (click)="onClick.emit()"
    >
      <orvel-icon [icon]="icon()" />
      <span class="visually-hidden">{{ ariaLabel() }}</span>
    </button>
  `,
  styleUrl: './floating-button.component.scss',
  host: { '[attr.aria-label]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FloatingButtonComponent {
  readonly icon = input('add');
  readonly size = input<'s' | 'l'>('l');
  readonly disabled = input(false);
  readonly selected = input(false);
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly onClick = output();
}
