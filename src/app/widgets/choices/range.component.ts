import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  forwardRef,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { I18nPipe } from '@app/core';

/** A slider for minutes. Its "aria-label" is the slider's name. */
@Component({
  selector: 'orvel-range',
  imports: [I18nPipe],
  template: `
    @let minutes = 'recipe-cards.time-short' | i18n: { time: value() };
    <input
      #slider
      type="range"
      [disabled]="isDisabled()"
      [attr.aria-label]="ariaLabel()"
      [attr.aria-valuetext]="minutes"
      (input)="slide(slider.value)"
    />
    <div aria-hidden="true">
      <span class="bubble">{{ minutes }}</span>
    </div>
  `,
  styleUrl: './range.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.aria-label]': 'null', '[style.--fill.%]': 'fill()' },
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => RangeComponent), multi: true }],
})
export class RangeComponent implements ControlValueAccessor {
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly min = input(0);
  readonly max = input(100);
  /** Where the filled part ends: the host screen passes the form's value back in. */
  readonly position = input(0);

  protected readonly value = signal<string | number>('');
  protected readonly isDisabled = signal(false);
  protected readonly fill = computed(() => (this.max() ? (this.position() / this.max()) * 100 : 0));
  private readonly slider = viewChild.required<ElementRef<HTMLInputElement>>('slider');
  private reportChange: (value: string) => void = () => undefined;
  markAsTouched: () => void = () => undefined;

  constructor() {
    // The browser fits a value into the limits of that moment, so it gets the value again after new limits.
    afterRenderEffect(() => {
      const { min, max, value } = this;
      Object.assign(this.slider().nativeElement, { min: min(), max: max(), value: value() });
    });
  }

  protected slide(value: string): void {
    this.value.set(value);
    this.reportChange(value);
  }

  writeValue(value: string | number | null): void {
    this.value.set(value ?? '');
  }
  registerOnChange(reportChange: (value: string) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.markAsTouched = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
