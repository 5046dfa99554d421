import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { HolidayMonthData } from './holiday-figures';

/** The holidays of one month, as shares of all the days that the employee has. */
@Component({
  selector: 'orvel-month-progress-bar',
  template: `
    <div class="bar">
      <i class="taken" [style.height]="month().enjoyedHolidaysPercentage"></i>
      <i class="scheduled" [style.height]="month().scheduledHolidaysPercentage"></i>
      <i class="preferred" [style.height]="month().preferenceHolidaysPercentage"></i>
      <i class="remaining" [style.height]="month().remainingValue"></i>
    </div>
    {{ month().monthName }}
  `,
  styleUrls: ['./holiday-kinds.scss', './month-progress-bar.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MonthProgressBarComponent {
  readonly month = input.required<HolidayMonthData>();
}
