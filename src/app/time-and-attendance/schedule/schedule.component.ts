import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import {
  AppEventType,
  DESKTOP_BREAKPOINT,
  DESKTOP_MENU,
  EventNotifierService,
  I18nPipe,
  OrvelDatePipe,
  PlatformService,
  PresentDayService,
  isInWeekOf,
  isSameDay,
  readDate,
  weekDays,
  whenOutdated,
} from '@app/core';
import { CalendarDateService, CalendarViewType } from '@app/learning';
import { TilesService } from '@app/tile-lists';
import {
  CalendarComponent,
  OrvelActionButtonComponent,
  PillComponent,
  TabsComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded, LoadedParts } from '@app/widgets';
import { ContainerComponent, MissingPartsComponent, PageComponent } from '@app/widgets/components';
import { of, pairwise } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { AbsenceTypes } from '../kiv-staff-types';
import { ScheduleEntry, ScheduleHolidays, getTileEvents } from './build-schedule';
import { ScheduleDisplayComponent } from './schedule-display.component';
import { ScheduleFiltersService } from './schedule-filters.service';

const VIEWS = [
  { key: CalendarViewType.day, label: 'schedule.day' },
  { key: CalendarViewType.week, label: 'schedule.week' },
  { key: CalendarViewType.month, label: 'schedule.month' },
];

/** Something may have been done since. What the schedule lists belongs to neither the required nor the recommended. */
const CHANGES = [AppEventType.UpdateModule, AppEventType.SurveyCompleted, AppEventType.BookingUpdated];

/** All that the employee has to do or attend, by day. */
@Component({
  selector: 'orvel-schedule',
  imports: [
    CalendarComponent,
    ContainerComponent,
    I18nPipe,
    MissingPartsComponent,
    OrvelActionButtonComponent,
    OrvelDatePipe,
    PageComponent,
    PillComponent,
    ScheduleDisplayComponent,
    TabsComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './schedule.component.html',
  styleUrl: './schedule.component.scss',
  providers: [ScheduleFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScheduleComponent {
  private readonly calendarDateService = inject(CalendarDateService);
  private readonly tilesService = inject(TilesService);
  protected readonly filters = inject(ScheduleFiltersService);

  private readonly isCalendarEnabled = DESKTOP_MENU.find(({ featureKeys }) =>
    featureKeys?.includes('calendar'),
  )?.enabled;
  private readonly width = inject(PlatformService).width;
  /** From the width on at which the styles lay the week out in one row, which only steps move. */
  protected readonly isDesktopSize = computed(() => this.width() >= DESKTOP_BREAKPOINT);
  protected readonly isCalendarVisible = signal(false);
  private readonly today = inject(PresentDayService).today;
  protected readonly firstDay = signal(this.today());
  /** Phones have only the week. */
  protected readonly activeTab = linkedSignal<boolean, CalendarViewType>({
    source: this.isDesktopSize,
    computation: (isDesktopSize, previous) =>
      isDesktopSize && previous ? previous.value : CalendarViewType.week,
  });
  protected readonly tabs = computed(() =>
    VIEWS.map((view) => ({ ...view, active: view.key === this.activeTab() })),
  );
  private readonly display = viewChild.required(ScheduleDisplayComponent);
  protected readonly currentDate = computed(() => this.display().consideredDate());

  private readonly learning = new Loaded(() => this.tilesService.getSchedule());
  private readonly trainingSessions = new Loaded(() =>
    this.isCalendarEnabled ? this.tilesService.getTrainingSessions() : of([]),
  );
  private readonly shifts = new Loaded(() => this.tilesService.getKivShifts());
  private readonly surveys = new Loaded(() => this.tilesService.getSurveys());
  private readonly absences = new Loaded(() => this.tilesService.getKivAbsences());
  private readonly holidays = new Loaded(() => this.tilesService.getKivHolidaysConfirmation());
  private readonly entryParts = [
    { name: 'menu.learning', answer: this.learning },
    { name: 'menu.learning.training-session', answer: this.trainingSessions },
    { name: 'kiv-staff.drawer-title.shifts', answer: this.shifts },
    { name: 'company.questions-for-you', answer: this.surveys },
    { name: 'common.absence', answer: this.absences },
  ];
  protected readonly parts = new LoadedParts([
    ...this.entryParts,
    { name: 'kiv-staff.holidays', answer: this.holidays },
  ]);
  /** Nothing waits for the holidays, which take twice as long and only colour the days. */
  protected readonly isLoading = new LoadedParts(this.entryParts).isLoading;
  private readonly entries = computed<ScheduleEntry[] | undefined>(() => {
    if (this.isLoading()) return undefined;
    const [shifts = [], absences = []] = [this.shifts.value(), this.absences.value()];
    return [
      ...(this.learning.value() ?? []),
      ...(this.trainingSessions.value() ?? []),
      ...shifts.filter((shift) => !isDayOff(shift)).map(toEntry),
      ...(this.surveys.value() ?? []),
      ...absences.filter((absence) => !isVacation(absence)).map(toEntry),
    ];
  });
  protected readonly holidaysPreferences = computed<ScheduleHolidays>(() => ({
    preferences: this.holidays.value() ?? null,
    daysOff: findDaysOff(this.shifts.value() ?? []),
    absenceVacations: this.absences.value()?.filter(isVacation) ?? [],
  }));
  protected readonly events = computed(() => getTileEvents(this.filters.filterTiles()));

  constructor() {
    this.filters.tiles = this.entries;
    this.onStepperToday();
    inject(DestroyRef).onDestroy(() => this.onStepperToday()); // others share the date
    toObservable(this.today)
      .pipe(pairwise(), takeUntilDestroyed())
      .subscribe(([yesterday, today]) => {
        if (!isSameDay(this.currentDate(), yesterday)) return;
        this.firstDay.set(today);
        this.onStepperToday();
      });
    whenOutdated().subscribe(() => this.parts.reload());
    this.calendarDateService.selectedViewType$
      .pipe(takeUntilDestroyed())
      .subscribe((viewType) => this.setActiveTab(viewType));
    inject(EventNotifierService)
      .on(...CHANGES)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.parts.reload());
  }

  protected setActiveTab(key: string): void {
    this.activeTab.set(key as CalendarViewType);
    this.calendarDateService.setSelectedDate(this.currentDate());
  }

  protected onStepperToday(): void {
    this.calendarDateService.setSelectedDate(new Date());
  }

  /** The days of this week begin today, all others with their Monday. */
  protected showWeek(day: Date): void {
    const today = this.today();
    this.calendarDateService.setSelectedDate(isInWeekOf(day, today) ? today : weekDays(day)[0]);
  }

  /** The calendar reports no pick of the day that it shows as selected, though the view may have left that. */
  protected returnToSelectedDay({ target }: Event): void {
    const day = (target as Element).closest<HTMLTimeElement>('time[aria-selected=true]');
    if (day) this.calendarDateService.setSelectedDate(readDate(day.dateTime)!);
  }
}

const isDayOff = ({ type }: CalendarTile) => type === 'day-off';

/** Whoever has only the morning or the afternoon off may work the other half. */
function findDaysOff(shifts: CalendarTile[]): CalendarTile[] {
  const workingDays = new Set(
    shifts.filter((shift) => !isDayOff(shift)).map(({ businessDate }) => businessDate),
  );
  return shifts.filter((shift) => isDayOff(shift) && !workingDays.has(shift.businessDate));
}

const isVacation = ({ absenceType }: CalendarTile) =>
  absenceType === AbsenceTypes.Holiday || absenceType === AbsenceTypes.DayOffWorkedHoliday;

const toEntry = (calendarTile: CalendarTile): ScheduleEntry => {
  const { id = null, type, title = '', dueDate, extras } = calendarTile;
  return { id, type, title, dueDate, extras, calendarTile };
};
