import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { OrvelIconComponent } from './orvel-icon.component';

/** Its "aria-label" is the button's name. */
@Component({
  selector: 'orvel-icon-button',
  imports: [OrvelIconComponent],
  template: `
    <button
      type="button"
      class="hit-area"
      [class]="'icon-button--' + size()"
      [disabled]="disabled()"
      (click)="onClick.emit()"
    >
      <orvel-icon [icon]="icon()" />
      <span class="visually-hidden">{{ ariaLabel() }}</span>
      @if (badge()) {
        <span class="icon-button__badge">{{ ' ' + badge() }}</span>
        <span class="visually-hidden">{{ badgeWord() }}</span>
      }
    </button>
  `,
  styleUrl: './orvel-icon-button.component.scss',
  host: { '[attr.aria-label]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrvelIconButtonComponent {
  readonly icon = input('chat');
  readonly badge = input<string>();
  /** What the badge counts, with the space before it: only screen readers need to be told. */
  readonly badgeWord = input('');
  readonly disabled = input(false);
  readonly size = input<'xxs' | 'xs' | 's' | 'm' | 'l' | 'xl'>('m');
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly onClick = output();
}
