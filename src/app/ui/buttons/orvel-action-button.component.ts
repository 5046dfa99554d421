import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';

/** A round icon button. Its "aria-label" names a button that has no label. */
@Component({
  selector: 'orvel-action-button',
  imports: [I18nPipe],
  template: `
    <!-- Without a type, the button sends the form around it: comment forms rely on that. -->
    <button
      class="orv-action-button hit-area"
      [attr.type]="type()"
      [class]="'orv-action-button--' + mode()"
      [class.orv-action-button--selected]="selected()"
      [disabled]="disabled()"
      (click)="onClick.emit($event)"
    >
      <span class="orv-action-button__icon" [class]="'orv-action-button__icon--' + size()">
        <i [class]="'orvel-icon-' + icon()" [class.spin]="spin()"></i>
        @if (indicator()) {
          <span class="orv-action-button__indicator"></span>
        }
      </span>
      @if (label(); as label) {
        <span>{{ label | i18n }}</span>
      } @else {
        <span class="visually-hidden">{{ ariaLabel() }}</span>
      }
    </button>
  `,
  styleUrl: './orvel-action-button.component.scss',
  host: { '[attr.aria-label]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrvelActionButtonComponent {
  readonly type = input<'button'>();
  readonly icon = input('more-horizontal');
  readonly size = input<'xs' | 's' | 'm' | 'l' | 'xl' | 'xxl'>('m');
  readonly mode = input<'light' | 'dark'>('light');
  readonly label = input<string>();
  readonly selected = input(false);
  readonly disabled = input(false);
  readonly indicator = input(false);
  readonly spin = input(false);
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly onClick = output<MouseEvent>();
}
