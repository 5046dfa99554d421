import { ChangeDetectionStrategy, Component } from '@angular/core';
import { subtractDays } from '@app/core';
import { Tile } from '@app/tiles';
import {
  ShiftsService,
  StaffPermissions,
  WorkedShiftDetailsService,
  WorkedTimeService,
  toColleague,
} from '@app/time-and-attendance';
import {
  ScheduleDisplayComponent,
  WorkedShiftDetailsDrawerComponent,
} from '@app/time-and-attendance/components';
import { of } from 'rxjs';
import { ExampleComponent } from '../example.component';

const workedDay = (daysAgo: number, details: Partial<Tile>): Tile => ({
  id: 0,
  type: 'kiv-staff-finished-shift',
  title: '',
  finishedShift: true,
  dueDate: subtractDays(new Date(), daysAgo),
  shiftUnit: 'Terrace restaurant',
  clockins: '08:58 - 17:04',
  workedTime: 27_000,
  ...details,
});

const TIMES = { ShiftStart: '2026-10-12T09:00', ShiftEnd: '2026-10-12T17:00' };
const COLLEAGUES = [
  { Id: 1, Name: 'Ana', Surname: 'Lopez', ...TIMES },
  { Id: 2, Name: 'Maximiliane-Charlotte', Surname: 'von Hohenstein-Wallersberg', ...TIMES },
  { Id: 3, Name: 'Daniel', ...TIMES },
];

@Component({
  selector: 'gallery-worked-days',
  imports: [ExampleComponent, ScheduleDisplayComponent, WorkedShiftDetailsDrawerComponent],
  template: `
    <gallery-example name="The latest first; each opens its details">
      <orvel-schedule-display
        [tiles]="days"
        [hideControlButtons]="true"
        [hideNotScheduledDays]="true"
        [sortLastToFirst]="true"
      />
    </gallery-example>
    <orvel-worked-shift-details-drawer />
  `,
  styles: `
    orvel-schedule-display {
      flex: 1;
      min-width: 0;
    }
  `,
  providers: [
    WorkedShiftDetailsService,
    {
      provide: ShiftsService,
      useValue: {
        getActionsByEmployee: () => of([StaffPermissions.VIEW_COWORKER_SHIFT_MATES]),
        getColleaguesOnShift: () => of([{ startDate: '', colleagues: COLLEAGUES.map(toColleague) }]),
      },
    },
    {
      provide: WorkedTimeService,
      useValue: {
        getDailyCompliance: () =>
          of([
            {
              totalComputableNetTime: 27_000,
              contractedTime: 28_800,
              accruedTime: 1800,
              deficiencyExcess: -1800,
            },
          ]),
      },
    },
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class WorkedDaysSection {
  protected readonly days = [
    workedDay(3, { clockins: '09:02 - ?', workedTime: 0 }),
    workedDay(1, {}),
    workedDay(2, {
      clockins: '08:58 - 13:04, 17:56 - 22:31',
      breakTimes: '15min, 20min',
      shiftUnit: 'Terrace restaurant, Rooftop bar',
    }),
  ];
}
