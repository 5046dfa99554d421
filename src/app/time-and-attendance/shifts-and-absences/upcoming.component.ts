/*
 * Combines the page's shared employee data with two requests of its own, for the next shift and
 * the next holidays, into two tiles. The shift tile needs the work status and the next shift
 * together, with a fallback for a status that fails; the holiday tile takes its balance from the
 * page service. An accepted proposal reloads the shift alone, while outdated data reloads the
 * shift, the holidays and the shared status.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nPipe, MapperService, whenOutdated } from '@app/core';
import { Tile } from '@app/tiles';
import { TileWrapperComponent } from '@app/tiles/components';
import { SkeletonComponent, TryAgainComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { NEVER } from 'rxjs';
import { HolidaysComponent } from '../holidays/holidays.component';
import { HolidaysService } from '../holidays/holidays.service';
import { NextHolidayTileMapper } from '../holidays/next-holiday-tile.mapper';
import { KivStaffService } from '../kiv-staff.service';
import { ShiftTileMapper } from '../shifts/shift-tile.mapper';
import { ShiftsAndAbsencesService } from './shifts-and-absences.service';

/** The next shift, the next holidays and how many of them are left. */
@Component({
  selector: 'orvel-upcoming',
  imports: [
    HolidaysComponent,
    I18nPipe,
    LoadingComponent,
    SkeletonComponent,
    TileWrapperComponent,
    TryAgainComponent,
  ],
  templateUrl: './upcoming.component.html',
  styleUrl: './upcoming.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UpcomingComponent {
  private readonly holidaysService = inject(HolidaysService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly shiftTileMapper = inject(ShiftTileMapper);
  protected readonly page = inject(ShiftsAndAbsencesService);

  private readonly shiftData = new Loaded(() => this.kivStaffService.getNextShift());
  /**
   * Undefined means that there is no tile yet. A nextShift of null is an answer too, so with a
   * known status it still reaches the mapper and becomes the tile that says there is no shift.
   */
  private readonly latestShiftTile = computed(() => {
    const { employeeData } = this.page;
    const nextShift = this.shiftData.value();
    // There is one also when nobody can say whether the employee is working.
    const isEnough = employeeData.hasFailed() && !!nextShift?.shifts.length;
    // The empty status has no actions, so the mapper can't take the employee for working and shows
    // the next shift. If the status has failed and there are no shifts either, there is no tile.
    const employeeStatus = employeeData.value() ?? (isEnough ? {} : undefined);
    if (!employeeStatus || nextShift === undefined) return undefined;
    const workingAction = this.kivStaffService.getWorkingActions();
    return this.shiftTileMapper.map({ employeeStatus, workingAction, nextShift, tileActionButton: false });
  });
  /** Stays while the work status is asked for again that could not be had. */
  protected readonly shiftTile = linkedSignal<Tile | undefined, Tile | undefined>({
    source: this.latestShiftTile,
    // An undefined result falls back to the tile shown before; on the first run there is no former
    // one and it stays undefined.
    computation: (tile, former) => tile ?? former?.value,
  });
  /** What the shift's tile still waits for. */
  protected readonly missingShiftData = computed(() =>
    this.page.employeeData.value() || this.shiftData.isLoading() ? this.shiftData : this.page.employeeData,
  );

  /**
   * NEVER leaves this without an answer or an error while the right to holidays is unknown or
   * missing, and no request is sent.
   */
  protected readonly nextHoliday = new Loaded(() =>
    this.page.enabledHolidays()
      ? this.holidaysService.getNextHolidays().pipe(this.mapper.map(NextHolidayTileMapper))
      : NEVER,
  );
  /**
   * The balance is added to a copy here and not in the request, so one that arrives later updates
   * the tile without asking for the holidays again.
   */
  protected readonly nextHolidayTile = computed(() => {
    const tile = this.nextHoliday.value();
    return tile && { ...tile, holidayBalance: this.page.finalBalance() };
  });

  constructor() {
    // The accepted shift may begin before the one shown.
    this.page.shiftTaken$.pipe(takeUntilDestroyed()).subscribe(() => this.shiftData.reload());
    whenOutdated().subscribe(() => {
      for (const answer of [this.page.employeeData, this.shiftData, this.nextHoliday]) answer.reload();
    });
  }

  /** The pressed button goes, and would take the focus with it. */
  protected retryHolidays(section: HTMLElement): void {
    // Comes before the retry, while the button is still there. The section needs a tabindex to
    // take the focus; preventScroll keeps the page where it is.
    section.focus({ preventScroll: true });
    this.page.retryHolidays();
  }
}
