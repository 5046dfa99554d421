import { ChangeDetectionStrategy, Component, forwardRef, input, output, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

export interface DropdownOption {
  id: number;
  label: string;
}

/** One choice out of a few, in the list that the device has for that. */
@Component({
  selector: 'orvel-dropdown',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <div class="field-box field-box--bordered" [class]="classes()">
      <select
        #list
        [attr.aria-label]="placeHolder() | i18n"
        [disabled]="isDisabled()"
        (change)="choose(+list.value)"
        (focus)="reportTouch()"
      >
        @if (allowEmpty()) {
          <option value="" disabled [selected]="!isChosen()">{{ placeHolder() | i18n }}</option>
        }
        @for (option of options(); track option.id) {
          <option [value]="option.id" [selected]="option.id === value()">{{ option.label }}</option>
        }
      </select>
      <orvel-icon icon="chevron-down" />
    </div>
  `,
  styleUrl: './dropdown.component.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DropdownComponent), multi: true }],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DropdownComponent implements ControlValueAccessor {
  readonly options = input.required<DropdownOption[]>();
  /** Begins with the placeholder, which can't be chosen. */
  readonly allowEmpty = input(false);
  readonly placeHolder = input('training-session.cancellation-placeholder');
  readonly classes = input('');
  readonly setOption = output<number>();

  protected readonly value = signal<unknown>(undefined);
  protected readonly isDisabled = signal(false);
  private reportChange: (id: number) => void = () => undefined;
  protected reportTouch: () => void = () => undefined;

  protected isChosen(): boolean {
    return this.options().some(({ id }) => id === this.value());
  }

  protected choose(id: number): void {
    this.value.set(id);
    this.reportChange(id);
    this.setOption.emit(id);
  }

  writeValue(value: unknown): void {
    this.value.set(value);
  }
  registerOnChange(reportChange: (id: number) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
