import { ChangeDetectionStrategy, Component, forwardRef, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { OrvelIconComponent } from '@app/ui/components';
import { FlagControl } from './flag-control';

/** A check box with its label, which may hold markup. */
@Component({
  selector: 'orvel-checkbox',
  imports: [OrvelIconComponent],
  template: `
    <label
      class="choice"
      [class.choice--row]="isRow()"
      [class.choice--invalid]="isInvalid()"
      [class.painted]="backgroundColor()"
      [style.background-color]="backgroundColor()"
    >
      <input
        #box
        type="checkbox"
        [disabled]="isDisabled()"
        [attr.aria-invalid]="isInvalid()"
        (change)="check()"
      />
      <span class="choice__mark" [class.choice__mark--bordered]="isBordered()">
        <orvel-icon icon="check" />
      </span>
      <span>{{ label() }} <ng-content /></span>
    </label>
  `,
  styleUrls: ['./choice.scss', './checkbox.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CheckboxComponent), multi: true }],
})
export class CheckboxComponent extends FlagControl {
  readonly label = input<string>();
  readonly isBordered = input(true);
  readonly isInvalid = input(false);
  /** Draws it as a filled row, one of several. */
  readonly isRow = input(false);
  readonly backgroundColor = input<string>();
}
