/*
 * Shows one day of the schedule and marks its host element as today, a holiday, a day off or the
 * full width of the day view. These marks are derived from the inputs and the shared `today`
 * signal, so nothing has to be reset when either changes. The one state it keeps is `isDrawn`,
 * which goes from false to true and stays there.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import {
  I18nPipe,
  NavigationLinks,
  OrvelDatePipe,
  PresentDayService,
  addDays,
  isSameDay,
  nearWindow,
} from '@app/core';
import { CalendarViewType } from '@app/learning';
import { OrvelIconComponent, SkeletonComponent } from '@app/ui/components';
import { CalendarTileComponent } from '../calendar/calendar-tile.component';
import { FinishedShiftComponent } from '../worked-time/finished-shift.component';
import { ScheduleDay, isInProgress } from './build-schedule';
import { ScheduleMasterTileComponent } from './schedule-master-tile.component';

/** A day with its entries. */
@Component({
  selector: 'orvel-schedule-day',
  imports: [
    CalendarTileComponent,
    FinishedShiftComponent,
    I18nPipe,
    OrvelDatePipe,
    OrvelIconComponent,
    ScheduleMasterTileComponent,
    SkeletonComponent,
  ],
  templateUrl: './schedule-day.component.html',
  styleUrl: './schedule-day.component.scss',
  host: {
    '[class.today]': 'isToday()',
    '[class.holiday]': 'day().isHoliday',
    '[class.day-off]': 'day().nonWorking',
    '[class.full-width]': 'viewType() === CalendarViewType.day',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScheduleDayComponent {
  readonly day = input.required<ScheduleDay>();
  readonly viewType = input(CalendarViewType.week);
  /** Whether its entries are still on their way. */
  readonly isLoading = input(false);
  /** Whether there may be more of them. */
  readonly isIncomplete = input(false);

  protected readonly CalendarViewType = CalendarViewType;
  protected readonly isInProgress = isInProgress;
  protected readonly navigationOption = NavigationLinks.Schedule;
  private readonly today = inject(PresentDayService).today;
  protected readonly isToday = computed(() => isSameDay(this.day().date, this.today()));
  /**
   * With today at 12 October this holds for the 13th alone.
   */
  protected readonly isTomorrow = computed(() => isSameDay(this.day().date, addDays(this.today(), 1)));
  /**
   * The day's own entries are not looked at here. While some could be missing it stays false,
   * since one of them may belong to this day.
   */
  protected readonly isFree = computed(
    () => !this.day().isHoliday && !this.day().nonWorking && !this.isIncomplete(),
  );
  /** Until the window is near there is only room for the entries: most days are never looked at. */
  protected readonly isDrawn = signal(false);

  constructor() {
    // `inject` works only while the constructor runs, so the element is taken here and not in the
    // callback below.
    const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
    void nearWindow(nativeElement).then(() => this.isDrawn.set(true));
  }
}
