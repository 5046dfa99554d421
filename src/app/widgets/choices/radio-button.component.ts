import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, I18nService } from '@app/core';
import { FieldErrorsComponent } from '@app/ui/components';
import { RadioGroup } from './radio-group';

export interface RadioOption {
  key: string | number;
  label: string;
}

/** A group of options of which one is chosen. It reports the key as text. */
@Component({
  selector: 'orvel-radio-button',
  imports: [FieldErrorsComponent, I18nPipe],
  templateUrl: './radio-button.component.html',
  styleUrls: ['./choice.scss', './radio-button.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[attr.aria-invalid]': '!!control.errors()',
    '[attr.aria-describedby]': `control.errors() ? name() + '-errors' : null`,
  },
})
export class RadioButtonComponent extends RadioGroup<string> {
  readonly options = input<RadioOption[]>([]);
  /** Draws each option as a filled row. */
  readonly hasRows = input(false);

  private readonly i18n = inject(I18nService);
  /** Forms may bring their own texts, as the values of their errors. */
  protected readonly errors = computed(() =>
    Object.entries(this.control.errors() ?? {})
      .map(([kind, error]) => ({
        kind,
        text: kind === 'required' ? this.i18n.translate('validators.required') : error || kind,
      }))
      .filter(({ text }) => typeof text === 'string'),
  );
}
