import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import {
  CheckboxComponent,
  RadioButtonComponent,
  RangeComponent,
  TagComponent,
  ToggleSwitchComponent,
} from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-choices',
  imports: [
    CheckboxComponent,
    ExampleComponent,
    RadioButtonComponent,
    RangeComponent,
    ReactiveFormsModule,
    TagComponent,
    ToggleSwitchComponent,
  ],
  template: `
    <gallery-example name="Check boxes">
      <div class="rows">
        <orvel-checkbox label="Online Module" [formControl]="on" />
        <orvel-checkbox label="Survey" />
        <orvel-checkbox label="Workbook" [isDisabled]="true" />
        <orvel-checkbox label="Classroom" [formControl]="onAndDisabled" />
        <orvel-checkbox [isInvalid]="true">I have read and accept</orvel-checkbox>
        <orvel-checkbox
          label="With a ground, without a border"
          backgroundColor="var(--orvel-color-base-50)"
          [isBordered]="false"
        />
      </div>
    </gallery-example>
    <gallery-example name="Switches">
      <orvel-toggle-switch label="Allow" [formControl]="on" />
      <orvel-toggle-switch label="Disabled" />
      <orvel-toggle-switch label="Being saved" [formControl]="onAndDisabled" />
    </gallery-example>
    <gallery-example name="Radio buttons">
      <orvel-radio-button aria-label="Place" [options]="places" [formControl]="place" />
      <orvel-radio-button aria-label="Place, disabled" [options]="places" [formControl]="disabledPlace" />
      <orvel-radio-button aria-label="Place, missing" [options]="places" [formControl]="missingPlace" />
    </gallery-example>
    <gallery-example name="Tags">
      @for (allergen of allergens; track allergen.label) {
        <orvel-tag [label]="allergen.label" [formControl]="allergen.control" />
      }
    </gallery-example>
    <gallery-example name="Range">
      <orvel-range
        class="rows"
        aria-label="Duration"
        [max]="60"
        [position]="duration.value"
        [formControl]="duration"
      />
    </gallery-example>
  `,
  styles: `
    .rows {
      flex: 1;
      min-width: 0;
    }

    orvel-radio-button {
      flex: 1 1 40%;
      align-self: start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ChoicesSection {
  protected readonly on = new FormControl(true);
  protected readonly onAndDisabled = new FormControl({ value: true, disabled: true });

  protected readonly places = ['Kitchen', 'Restaurant', 'Reception'].map((label, key) => ({ key, label }));
  protected readonly place = new FormControl(0);
  protected readonly disabledPlace = new FormControl({ value: 1, disabled: true });
  protected readonly missingPlace = new FormControl(null, Validators.required);

  protected readonly allergens = ['Gluten', 'Milk', 'Nuts', 'Celery'].map((label, index) => ({
    label,
    control: new FormControl({ value: index % 2 === 0, disabled: index > 1 }),
  }));

  protected readonly duration = new FormControl(27, { nonNullable: true });

  constructor() {
    this.missingPlace.markAsTouched();
  }
}
