import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CustomSelectComponent, CustomSelectOptionComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-selects',
  imports: [
    CustomSelectComponent,
    CustomSelectOptionComponent,
    ExampleComponent,
    JsonPipe,
    ReactiveFormsModule,
  ],
  template: `
    <gallery-example name="In a form">
      <div class="field">
        <label for="absence">Absence type</label>
        <orvel-custom-select id="absence" [isBordered]="true" [formControl]="absence">
          @for (type of absenceTypes; track type) {
            <orvel-custom-select-option [key]="type" [value]="type" />
          }
          <orvel-custom-select-option key="training" value="Training leave" [disabled]="true" />
        </orvel-custom-select>
      </div>
      <output>{{ absence.value | json }}</output>
    </gallery-example>
    <gallery-example name="States">
      <orvel-custom-select label="Hour" [isBordered]="true" [required]="true" [selected]="9">
        @for (hour of hours; track hour) {
          <orvel-custom-select-option [key]="hour" [value]="hour + ':00'" />
        }
      </orvel-custom-select>
      <orvel-custom-select label="Area" [invalid]="true" [required]="true">
        <orvel-custom-select-option key="bar" value="Bar" />
      </orvel-custom-select>
      <orvel-custom-select label="Area" [disabled]="true" [isBordered]="true" />
      <orvel-custom-select class="soft">
        <orvel-custom-select-option key="week" value="This week" />
        <orvel-custom-select-option key="ever" value="Ever since the restaurant opened its terrace" />
      </orvel-custom-select>
    </gallery-example>
  `,
  styles: `
    .field,
    orvel-custom-select {
      flex: 1 1 100%;
      min-width: 0;
    }

    .field {
      display: grid;
      gap: var(--orvel-space-4);
    }

    .field > label {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }

    .soft {
      --orvel-custom-select-background: var(--orvel-color-base-50);
      --orvel-custom-select-color: var(--orvel-color-brand-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SelectsSection {
  protected readonly absenceTypes = ['Holiday', 'Medical appointment', 'Day off'];
  protected readonly hours = Array.from({ length: 24 }, (_, hour) => hour);
  protected readonly absence = new FormControl('Holiday');
}
