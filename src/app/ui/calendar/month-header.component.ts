import { DatePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { addMonths } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

@Component({
  selector: 'orvel-month-header',
  imports: [DatePipe, OrvelIconComponent],
  template: `
    @if (showMonthStepper()) {
      <button type="button" class="hit-area" aria-label="Previous month" (click)="step(-1)">
        <orvel-icon icon="chevron-left" />
      </button>
    }
    <time lang="en" aria-live="polite" [dateTime]="month() | date: 'MM'">
      {{ month() | date: 'MMMM yyyy' }}
    </time>
    @if (showMonthStepper()) {
      <button type="button" class="hit-area" aria-label="Next month" (click)="step(1)">
        <orvel-icon icon="chevron-right" />
      </button>
    }
  `,
  styleUrl: './month-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MonthHeaderComponent {
  readonly month = input.required<Date>();
  readonly showMonthStepper = input(true);
  readonly activeMonthChange = output<Date>();

  protected step(count: number): void {
    this.activeMonthChange.emit(addMonths(this.month(), count));
  }
}
