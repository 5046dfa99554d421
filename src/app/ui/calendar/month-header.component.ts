import { DatePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { I18nPipe, I18nService, addMonths } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

@Component({
  selector: 'orvel-month-header',
  imports: [DatePipe, I18nPipe, OrvelIconComponent],
  template: `
    @if (showMonthStepper()) {
      <button
        type="button"
        class="hit-area"
        [attr.aria-label]="'calendar.previous-month' | i18n"
        (click)="step(-1)"
      >
        <orvel-icon icon="chevron-left" />
      </button>
    }
    <time aria-live="polite" [dateTime]="month() | date: 'MM'">
      {{ month() | date: 'LLLL yyyy' : undefined : language }}
    </time>
    @if (showMonthStepper()) {
      <button
        type="button"
        class="hit-area"
        [attr.aria-label]="'calendar.next-month' | i18n"
        (click)="step(1)"
      >
        <orvel-icon icon="chevron-right" />
      </button>
    }
  `,
  styleUrl: './month-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MonthHeaderComponent {
  protected readonly language = inject(I18nService).getCurrentCulture();

  readonly month = input.required<Date>();
  readonly showMonthStepper = input(true);
  readonly activeMonthChange = output<Date>();

  protected step(count: number): void {
    this.activeMonthChange.emit(addMonths(this.month(), count));
  }
}
