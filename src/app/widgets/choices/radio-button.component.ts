import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
  signal,
  viewChildren,
} from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';
import { I18nPipe, I18nService } from '@app/core';
import { BoundControlDirective, FieldErrorsComponent } from '@app/ui/components';

export interface RadioOption {
  key: string | number;
  label: string;
}

let groupCount = 0;

/** A group of options of which one is chosen. Name it with "aria-label" or "aria-labelledby". */
@Component({
  selector: 'orvel-radio-button',
  imports: [FieldErrorsComponent, I18nPipe],
  hostDirectives: [BoundControlDirective],
  templateUrl: './radio-button.component.html',
  styleUrls: ['./choice.scss', './radio-button.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    role: 'radiogroup',
    '[attr.aria-required]': 'control.isRequired()',
    '[attr.aria-invalid]': '!!control.errors()',
    '[attr.aria-describedby]': `control.errors() ? name() + '-errors' : null`,
  },
})
export class RadioButtonComponent implements ControlValueAccessor {
  readonly options = input<RadioOption[]>([]);
  readonly name = input(`orvel-radio-button-${groupCount++}`);
  readonly isDisabled = model(false);

  private readonly i18n = inject(I18nService);
  protected readonly control = inject(BoundControlDirective);
  /** Forms may bring their own texts, as the values of their errors. */
  protected readonly errors = computed(() =>
    Object.entries(this.control.errors() ?? {})
      .map(([kind, error]) => ({
        kind,
        text: kind === 'required' ? this.i18n.translate('validators.required') : error || kind,
      }))
      .filter(({ text }) => typeof text === 'string'),
  );
  private readonly value = signal<string | number | null>(null);
  private readonly radios = viewChildren<ElementRef<HTMLInputElement>>('radio');
  private reportChange: (key: string) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
    // A binding would miss a choice that the form takes back at once.
    afterRenderEffect(() => {
      for (const { nativeElement: radio } of this.radios()) radio.checked = radio.value === `${this.value()}`;
    });
  }

  protected select(key: string): void {
    this.value.set(key);
    this.reportTouch();
    this.reportChange(key);
  }

  writeValue(key: string | number | null): void {
    this.value.set(key);
  }
  registerOnChange(reportChange: (key: string) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
