import { Directive, ElementRef, afterRenderEffect, model, signal, viewChild } from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';

/** A form control that is on or off. Its template has a native check box, named "box". */
@Directive()
export abstract class FlagControl implements ControlValueAccessor {
  readonly isDisabled = model(false);
  private readonly checked = signal(false);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');
  private reportChange: (checked: boolean) => void = () => undefined;

  constructor() {
    // A binding would miss a tap that the form takes back at once.
    afterRenderEffect(() => (this.box().nativeElement.checked = this.checked()));
  }

  get value(): boolean {
    return this.checked();
  }
  set value(checked: boolean) {
    if (checked === this.checked()) return;
    this.checked.set(checked);
    this.reportChange(checked);
  }

  check(): void {
    this.value = !this.value;
  }

  writeValue(checked: boolean | null): void {
    this.checked.set(!!checked);
  }
  registerOnChange(reportChange: (checked: boolean) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(): void {
    // A tap always changes the value, so "dirty" already says it all.
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
