import { DatePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, OrvelDatePipe, PresentDayService, abbreviatedDayNames } from '@app/core';
import { CalendarDateService, CalendarViewType } from '@app/learning';
import { SkeletonComponent } from '@app/ui/components';
import { ScheduleDay, weeksOfMonth } from './build-schedule';
import { DateInSameMonthPipe } from './date-in-same-month.pipe';
import { SameDatePipe } from './same-date.pipe';

const MAX_TITLES = 3;

/** The weeks of the selected month. A day of it opens by itself. */
@Component({
  selector: 'orvel-schedule-month',
  imports: [DateInSameMonthPipe, DatePipe, I18nPipe, OrvelDatePipe, SameDatePipe, SkeletonComponent],
  templateUrl: './schedule-month.component.html',
  styleUrl: './schedule-month.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScheduleMonthComponent {
  private readonly calendarDateService = inject(CalendarDateService);

  readonly schedule = input.required<readonly ScheduleDay[]>();
  /** Whether the entries are still on their way. */
  readonly isLoading = input(false);

  protected readonly today = inject(PresentDayService).today;
  protected readonly selectedDate = toSignal(this.calendarDateService.selectedDate$, { requireSync: true });
  /** Not by the browser's own formatter: the first one that a slow phone makes costs it 80 ms. */
  private readonly dayNames = abbreviatedDayNames(inject(I18nService).getCurrentCulture());
  protected readonly daysOfWeek = [...this.dayNames.slice(1), this.dayNames[0]];
  /** A day with too many entries gives its last line to their number. */
  protected readonly days = computed(() =>
    weeksOfMonth(this.schedule(), this.selectedDate()).map(({ date, eventTiles }) => {
      const count = eventTiles.length > MAX_TITLES ? MAX_TITLES - 1 : eventTiles.length;
      return { date, tiles: eventTiles.slice(0, count), moreCount: eventTiles.length - count };
    }),
  );

  protected handleDayClick(date: Date): void {
    this.calendarDateService.setSelectedDate(date);
    this.calendarDateService.setViewType(CalendarViewType.day);
  }
}
