import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MapperService, PresentDayService, isAfter, isInWeekOf, isValidDate, pause } from '@app/core';
import { TilesService } from '@app/tile-lists';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded, LoadedParts } from '@app/widgets';
import { EmptyStateComponent, MissingPartsComponent } from '@app/widgets/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { CalendarTileComponent } from '../calendar/calendar-tile.component';
import { ShiftCalendarTilesMapper } from '../calendar/shift-calendar-tiles.mapper';
import { CalendarWeek, WeekGroupMapper } from '../calendar/week-group.mapper';
import { AbsenceTypes } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { InViewportDirective } from '../shift-reading/in-viewport.directive';
import { ShiftReadingService } from '../shift-reading/shift-reading.service';
import { ShiftsAndAbsencesService } from './shifts-and-absences.service';

/** Holidays are shown by themselves. */
const HOLIDAY_TYPES: unknown[] = [AbsenceTypes.Holiday, AbsenceTypes.DayOffWorkedHoliday];

/** The employee's shifts and absences, week by week. Opens at the current one. */
@Component({
  selector: 'orvel-assigned-shifts',
  imports: [
    CalendarTileComponent,
    EmptyStateComponent,
    InViewportDirective,
    MissingPartsComponent,
    SkeletonComponent,
  ],
  templateUrl: './assigned-shifts.component.html',
  styleUrls: ['../calendar/calendar-entries.scss', './weeks.scss', './assigned-shifts.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedShiftsComponent {
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly tilesService = inject(TilesService);
  private readonly weekGroupMapper = inject(WeekGroupMapper);
  private readonly today = inject(PresentDayService).today;
  protected readonly shiftReading = inject(ShiftReadingService);

  readonly isShown = input(false);
  readonly selectedShift = output<CalendarTile>();

  private readonly shifts = new Loaded(() =>
    this.kivStaffService.getShifts().pipe(this.mapper.map(ShiftCalendarTilesMapper)),
  );
  private readonly absences = new Loaded(() => this.tilesService.getKivAbsences());
  readonly parts = new LoadedParts([
    { name: 'kiv-staff.drawer-title.shifts', answer: this.shifts },
    { name: 'common.absence', answer: this.absences },
  ]);
  protected readonly weeks = computed(() => {
    const [shifts = [], absences = []] = [this.shifts.value(), this.absences.value()];
    const others = absences.filter(({ absenceType }) => !HOLIDAY_TYPES.includes(absenceType));
    return this.parts.isLoading() ? [] : this.weekGroupMapper.map([...shifts, ...others]);
  });
  private readonly currentPosition = computed(() => findCurrentWeek(this.weeks(), this.today()));
  /** How far from the current week they are drawn. All at once, they would hold up the page. */
  private readonly reach = signal(0);
  private readonly weekElements = viewChildren<ElementRef<HTMLElement>>('week');
  private readonly hasBeenShown = linkedSignal<boolean, boolean>({
    source: this.isShown,
    computation: (isShown, former) => isShown || !!former?.value,
  });

  constructor() {
    inject(ShiftsAndAbsencesService)
      .shiftTaken$.pipe(takeUntilDestroyed())
      .subscribe(() => this.shifts.reload());
    afterRenderEffect(() => {
      if (this.hasBeenShown()) this.scrollIntoNextAssignedShift(this.weekElements());
    });
    afterRenderEffect(() => {
      if (!this.hasBeenShown() || this.reach() >= this.weeks().length) return;
      void pause().then(() => this.reach.update((reach) => reach + 1));
    });
  }

  protected select(tile: CalendarTile): void {
    if (tile.type !== 'day-off' && tile.type !== 'holidays') this.selectedShift.emit(tile);
  }

  protected isDrawn(position: number): boolean {
    const distance = Math.abs(position - Math.max(0, this.currentPosition()));
    return this.hasBeenShown() && distance <= this.reach();
  }

  private scrollIntoNextAssignedShift(elements: readonly ElementRef<HTMLElement>[]): void {
    const element = elements[this.currentPosition()]?.nativeElement;
    element?.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
  }
}

/** This week or, without entries, the next one that has any. */
function findCurrentWeek(weeks: readonly CalendarWeek[], today: Date): number {
  return weeks.findIndex(
    ({ days: [{ dueDate }] }) =>
      isValidDate(dueDate) && (isInWeekOf(today, dueDate) || isAfter(dueDate, today)),
  );
}
