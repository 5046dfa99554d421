import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
} from '@angular/core';
import { I18nPipe, PlatformService, isSameDay } from '@app/core';
import { CalendarDateService } from '@app/learning';
import { Tile } from '@app/tiles';
import { CalendarComponent, SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { getTileEvents } from '../schedule/build-schedule';
import { ScheduleDisplayComponent } from '../schedule/schedule-display.component';

/** The days that the employee has worked of late, the last one first. */
@Component({
  selector: 'orvel-worked-days',
  imports: [
    CalendarComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    ScheduleDisplayComponent,
    SkeletonComponent,
  ],
  template: `
    @if (days().value()?.length) {
      <h2>{{ 'kiv-staff.worked-time' | i18n }}</h2>
      <!-- With a new day it turns to the month of that. -->
      @for (day of [latestShiftWorkedTime()]; track +day) {
        <orvel-calendar
          [value]="day"
          [events]="events()"
          [propagateSelectedDate]="true"
          [showOneWeek]="isMobile()"
          [mobileMode]="isMobile()"
          (valueChange)="display.scrollToDay($event)"
        />
      }
      <orvel-schedule-display
        #display
        [tiles]="days().value()!"
        [hideControlButtons]="true"
        [hideNotScheduledDays]="true"
        [sortLastToFirst]="true"
      />
    } @else if (days().isEmpty()) {
      <orvel-empty-state
        imageUrl="/assets/images/shared/ta-empty-shift.svg"
        title="kiv-staff.time-and-attendance.empty-worked-time.title"
        subtitle="kiv-staff.time-and-attendance.empty-worked-time.subtitle"
      />
    } @else {
      <orvel-loading [of]="days()"><orvel-skeleton /></orvel-loading>
    }
  `,
  styleUrl: './worked-days.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkedDaysComponent {
  readonly days = input.required<Loaded<Tile[]>>();

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly events = computed(() => getTileEvents(this.days().value() ?? []));
  protected readonly latestShiftWorkedTime = computed(() => this.events().at(-1) ?? new Date(), {
    equal: isSameDay,
  });

  constructor() {
    const calendarDateService = inject(CalendarDateService);
    // The list has the months round the shared date. They may all be later than the last day worked.
    effect(() => calendarDateService.setSelectedDate(this.latestShiftWorkedTime()));
    inject(DestroyRef).onDestroy(() => calendarDateService.setSelectedDate(new Date())); // others share the date
  }
}
