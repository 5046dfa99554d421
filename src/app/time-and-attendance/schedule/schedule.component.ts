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
  NotificationService,
  OrvelDatePipe,
  PlatformService,
  PresentDayService,
  SettingsService,
  attemptAll,
  isSameDay,
  readDate,
} from '@app/core';
import { CalendarDateService, CalendarViewType } from '@app/learning';
import { CompanyService } from '@app/surveys';
import { TilesService } from '@app/tile-lists';
import {
  CalendarComponent,
  OrvelActionButtonComponent,
  PillComponent,
  TabsComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { ContainerComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { Observable, forkJoin, map, of, pairwise, tap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { AbsenceTypes } from '../kiv-staff-types';
import { ScheduleEntry, ScheduleHolidays, getTileEvents } from './build-schedule';
import { ScheduleDisplayComponent } from './schedule-display.component';
import { ScheduleFiltersService } from './schedule-filters.service';

const VIEWS = [
  { key: CalendarViewType.day, label: 'common.day' },
  { key: CalendarViewType.week, label: 'schedule.week' },
  { key: CalendarViewType.month, label: 'schedule.month' },
];

/** Something may have been done since. What the schedule lists belongs to neither the required nor the recommended. */
const CHANGES = [AppEventType.UpdateModule, AppEventType.SurveyCompleted];

/** All that the employee has to do or attend, by day. */
@Component({
  selector: 'orvel-schedule',
  imports: [
    CalendarComponent,
    ContainerComponent,
    I18nPipe,
    LoadingComponent,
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
  private readonly companyService = inject(CompanyService);
  private readonly notificationService = inject(NotificationService);
  private readonly settingsService = inject(SettingsService);
  private readonly tilesService = inject(TilesService);
  protected readonly filters = inject(ScheduleFiltersService);

  private readonly width = inject(PlatformService).width;
  /** From the width on at which the styles lay the week out in one row, which only steps move. */
  protected readonly isDesktopSize = computed(() => this.width() >= DESKTOP_BREAKPOINT);
  protected readonly isCalendarVisible = signal(false);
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

  protected readonly holidaysPreferences = signal<ScheduleHolidays | null>(null);
  protected readonly entries = new Loaded(() => this.getEntries());
  protected readonly isLoading = computed(() => this.entries.isLoading() && !this.entries.value()?.length);
  protected readonly events = computed(() => getTileEvents(this.filters.filterTiles()));

  constructor() {
    this.filters.tiles = this.entries.value;
    this.onStepperToday();
    inject(DestroyRef).onDestroy(() => this.onStepperToday()); // others share the date
    toObservable(inject(PresentDayService).today)
      .pipe(pairwise(), takeUntilDestroyed())
      .subscribe(([yesterday]) => {
        if (isSameDay(this.currentDate(), yesterday)) this.onStepperToday();
        this.entries.reload();
      });
    this.calendarDateService.selectedViewType$
      .pipe(takeUntilDestroyed())
      .subscribe((viewType) => this.setActiveTab(viewType));
    inject(EventNotifierService)
      .on(...CHANGES)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.entries.reload());
  }

  protected setActiveTab(key: string): void {
    this.activeTab.set(key as CalendarViewType);
    this.calendarDateService.setSelectedDate(this.currentDate());
  }

  protected onStepperToday(): void {
    this.calendarDateService.setSelectedDate(new Date());
  }

  /** The calendar reports no pick of the day that it shows as selected, though the view may have left that. */
  protected returnToSelectedDay({ target }: Event): void {
    const day = (target as Element).closest<HTMLTimeElement>('time[aria-selected=true]');
    if (day) this.calendarDateService.setSelectedDate(readDate(day.dateTime)!);
  }

  /** What one service can't say costs only its own entries. */
  private getEntries(): Observable<ScheduleEntry[]> {
    const isCalendarEnabled = DESKTOP_MENU.find(({ featureKeys }) =>
      featureKeys?.includes('calendar'),
    )?.enabled;
    const hasSurveys = ['engagement', 'surveys'].every((key) => this.settingsService.isSettingEnabled(key));
    const learning$ = isCalendarEnabled
      ? this.tilesService.getSchedule()
      : this.tilesService.getScheduleWithoutTrainingSessions();
    return attemptAll((attempt) =>
      forkJoin({
        learning: attempt(learning$, []),
        surveys: attempt(hasSurveys ? this.companyService.getSurveyTiles() : of([]), []),
        shifts: attempt(this.tilesService.getKivShifts(), []),
        preferences: attempt(this.tilesService.getKivHolidaysConfirmation(), null),
        absences: attempt(this.tilesService.getKivAbsences(), []),
      }),
    ).pipe(
      tap({
        next: ({ absences, preferences, shifts }) =>
          this.holidaysPreferences.set({
            preferences,
            daysOff: shifts.filter(isDayOff),
            absenceVacations: absences.filter(isVacation),
          }),
        error: () => this.notificationService.showToast('error', 'common.error'),
      }),
      map(({ absences, learning, shifts, surveys }) => [
        ...learning,
        ...shifts.filter((shift) => !isDayOff(shift)).map(toEntry),
        ...surveys,
        ...absences.filter((absence) => !isVacation(absence)).map(toEntry),
      ]),
    );
  }
}

const isDayOff = ({ type }: CalendarTile) => type === 'day-off';

const isVacation = ({ absenceType }: CalendarTile) =>
  absenceType === AbsenceTypes.Holiday || absenceType === AbsenceTypes.DayOffWorkedHoliday;

const toEntry = (calendarTile: CalendarTile): ScheduleEntry => {
  const { id = null, type, title = '', dueDate, extras } = calendarTile;
  return { id, type, title, dueDate, extras, calendarTile };
};
