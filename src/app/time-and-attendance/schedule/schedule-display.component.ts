import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  DESKTOP_BREAKPOINT,
  I18nPipe,
  PlatformService,
  addMonths,
  isSameDay,
  isSameMonth,
  nearWindow,
  painted,
  startOfMonth,
} from '@app/core';
import { CalendarDateService, CalendarViewType } from '@app/learning';
import {
  FabComponent,
  OrvelActionButtonComponent,
  PageWaitComponent,
  TryAgainComponent,
} from '@app/ui/components';
import { DrawerComponent } from '@app/ui/drawer/drawer.component';
import { FabButtonFilterComponent, FloatingSectionComponent } from '@app/widgets/components';
import { ScheduleEntry, ScheduleHolidays, buildSchedule } from './build-schedule';
import { FiltersScheduleComponent } from './filters-schedule.component';
import { ScheduleDayComponent } from './schedule-day.component';
import { ScheduleFiltersService } from './schedule-filters.service';
import { ScheduleMonthComponent } from './schedule-month.component';

/** Lays entries out by day. With `hideNotScheduledDays` it is a list that scrolls with its page. */
@Component({
  selector: 'orvel-schedule-display',
  imports: [
    DrawerComponent,
    FabButtonFilterComponent,
    FabComponent,
    FiltersScheduleComponent,
    FloatingSectionComponent,
    I18nPipe,
    OrvelActionButtonComponent,
    PageWaitComponent,
    ScheduleDayComponent,
    ScheduleMonthComponent,
    TryAgainComponent,
  ],
  templateUrl: './schedule-display.component.html',
  styleUrl: './schedule-display.component.scss',
  host: { '[class.list]': 'hideNotScheduledDays()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScheduleDisplayComponent {
  private readonly calendarDateService = inject(CalendarDateService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  /** The page provides them where the entries can be filtered. */
  protected readonly filters = inject(ScheduleFiltersService, { optional: true });

  readonly tiles = input.required<readonly ScheduleEntry[]>();
  readonly isLoading = input(false);
  /** Whether some entries couldn't be loaded: then nobody can say that a day has none. */
  readonly isIncomplete = input(false);
  readonly holidaysPreferences = input<ScheduleHolidays | null>(null);
  readonly hideNotScheduledDays = input(false);
  readonly sortLastToFirst = input(false);
  readonly hideControlButtons = input(false);
  readonly areFiltersApplied = input(false);
  readonly viewType = input(CalendarViewType.week);

  protected readonly CalendarViewType = CalendarViewType;
  private readonly width = inject(PlatformService).width;
  protected readonly isDesktopSize = computed(() => this.width() >= DESKTOP_BREAKPOINT);
  protected readonly showFilterMenu = signal(false);

  private readonly selectedDate = toSignal(this.calendarDateService.selectedDate$, { requireSync: true });
  private readonly month = computed(() => startOfMonth(this.selectedDate()), { equal: isSameMonth });
  protected readonly schedule = computed(() => {
    const days = buildSchedule(this.month(), this.tiles(), this.holidaysPreferences()).filter(
      ({ eventTiles }) => eventTiles.length || !this.hideNotScheduledDays(),
    );
    return this.sortLastToFirst() ? days.reverse() : days;
  });
  /** Where the view stands: at the selected date, or where the last step led. */
  readonly consideredDate = linkedSignal(this.selectedDate);
  private readonly scrollToIndex = computed(() =>
    this.schedule().findIndex(({ date }) => isSameDay(date, this.consideredDate())),
  );
  /** At first there are only the days in view: with all others these would take long, and move when they are filled. */
  private readonly hasOtherDays = linkedSignal({
    source: this.isLoading,
    computation: () => this.hideNotScheduledDays(),
  });
  protected readonly shownDays = computed(() => {
    const days = this.schedule();
    const first = this.scrollToIndex();
    if (this.viewType() === CalendarViewType.day) return days.slice(first, first + 1);
    if (this.hasOtherDays()) return days;
    const isAlone = this.isLoading() && !this.isDesktopSize(); // its entries would move the days below
    return days.slice(first, first + (isAlone ? 1 : 7));
  });

  /** On wide windows the days before the first one in view are out of reach: only steps lead back to them. */
  protected readonly firstIndexInReach = computed(() => {
    const isStrip = this.isDesktopSize() && this.viewType() === CalendarViewType.week;
    return isStrip && !this.hideNotScheduledDays() && this.hasOtherDays() ? this.scrollToIndex() : 0;
  });
  /** After a change of these the day has to be brought back into view. */
  private readonly whatMovesDays = computed(() => [
    this.selectedDate(),
    this.viewType(),
    this.width(),
    this.hasOtherDays(),
    this.showFilterMenu(),
  ]);

  private readonly week = viewChild<ElementRef<HTMLElement>>('week');
  private readonly days = viewChildren(ScheduleDayComponent, { read: ElementRef<HTMLElement> });

  constructor() {
    afterRenderEffect(() => {
      if (!this.isLoading()) void painted().then(() => this.hasOtherDays.set(!this.isLoading()));
    });
    afterRenderEffect(() => {
      this.whatMovesDays();
      untracked(() => {
        this.scrollToSomeDay('instant');
        void this.scrollAgain();
      });
    });
  }

  /** Leads nowhere at the end of the days. */
  onStepperMovement(direction: 'back' | 'ahead'): void {
    const sign = direction === 'ahead' ? 1 : -1;
    if (this.viewType() === CalendarViewType.month) {
      return this.calendarDateService.setSelectedDate(addMonths(this.month(), sign));
    }
    const step = this.viewType() === CalendarViewType.day ? 1 : this.calculateVisibleDays();
    const day = this.schedule()[this.scrollToIndex() + sign * step];
    if (!day) return;
    this.consideredDate.set(day.date);
    this.scrollToSomeDay('auto');
  }

  /** Where the days are a list, the page has its own way of following a calendar. A day far off isn't there yet. */
  scrollToDay(day: Date): void {
    const scroll = () => {
      const index = this.schedule().findIndex(({ date }) => isSameDay(date, day));
      this.days()[index]?.nativeElement.scrollIntoView({ behavior: 'smooth' });
    };
    afterNextRender({ write: scroll }, { injector: this.injector });
  }

  showFilters(isOpen: boolean): void {
    this.showFilterMenu.set(isOpen);
  }

  private scrollToSomeDay(behavior: ScrollBehavior): void {
    if (this.hideNotScheduledDays() || this.viewType() !== CalendarViewType.week) return;
    const day = this.days()[this.scrollToIndex()];
    day?.nativeElement.scrollIntoView({ behavior, block: 'start', inline: 'start' });
  }

  /** The days around it are drawn only now. Safari before version 27 doesn't keep the place when those above grow. */
  private async scrollAgain(): Promise<void> {
    const heading = this.days()[this.scrollToIndex()]?.nativeElement.firstElementChild;
    if (!heading) return;
    await nearWindow(heading);
    if (this.destroyRef.destroyed) return;
    afterNextRender(() => this.scrollToSomeDay('instant'), { injector: this.injector });
  }

  /** How many days fit beside one another: a week as long as nothing can be measured. */
  private calculateVisibleDays(): number {
    const [first, second] = this.days().map(({ nativeElement }) => nativeElement.offsetLeft);
    const weekWidth = this.week()?.nativeElement.clientWidth ?? 0;
    return second > first ? Math.max(1, Math.floor(weekWidth / (second - first))) : 7;
  }
}
