import {
  Directive,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  model,
  signal,
  viewChildren,
} from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';
import { BoundControlDirective } from '@app/ui/components';

let groupCount = 0;

/**
 * A form control of which one option is chosen. Its template has a native radio button for each, named "radio", whose
 * value is the key. Name the group with "aria-label" or "aria-labelledby".
 */
@Directive({
  hostDirectives: [BoundControlDirective],
  host: { role: 'radiogroup', '[attr.aria-required]': 'control.isRequired()' },
})
export abstract class RadioGroup<Key extends string | number> implements ControlValueAccessor {
  readonly name = input(`orvel-radio-button-${groupCount++}`);
  readonly isDisabled = model(false);

  protected readonly control = inject(BoundControlDirective);
  private readonly value = signal<string | number | null>(null);
  private readonly radios = viewChildren<ElementRef<HTMLInputElement>>('radio');
  private reportChange: (key: Key) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
    // A binding would miss a choice that the form takes back at once.
    afterRenderEffect(() => {
      for (const { nativeElement: radio } of this.radios()) radio.checked = radio.value === `${this.value()}`;
    });
  }

  protected select(key: Key): void {
    this.value.set(key);
    this.reportTouch();
    this.reportChange(key);
  }

  writeValue(key: string | number | null): void {
    this.value.set(key);
  }
  registerOnChange(reportChange: (key: Key) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
