import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { addDays, startOfDay } from '@app/core';
import { CalendarComponent, CalendarControlDirective, CalendarInputComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-calendars',
  imports: [
    CalendarComponent,
    CalendarControlDirective,
    CalendarInputComponent,
    ExampleComponent,
    JsonPipe,
    ReactiveFormsModule,
  ],
  templateUrl: './calendars.section.html',
  styles: `
    orvel-calendar,
    orvel-calendar-input,
    .field {
      flex: 1 1 100%;
      min-width: 0;
    }

    .field {
      display: grid;
      gap: var(--orvel-space-4);
    }

    label {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CalendarsSection {
  private readonly today = startOfDay(new Date());
  protected readonly selected = signal(addDays(this.today, 5));
  protected readonly max = addDays(this.today, 20);
  protected readonly events = [1, 5, 10, 14].map((count) => addDays(this.today, count));
  protected readonly height = signal(0);
  protected readonly disabled = new FormControl({ value: this.today, disabled: true });

  protected readonly from = new FormControl<Date | null>(this.today);
  protected readonly to = new FormControl<Date | null>(null, Validators.required);

  constructor() {
    this.to.markAsTouched();
  }
}
