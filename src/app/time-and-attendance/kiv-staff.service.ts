import { HttpHeaders } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  MapperService,
  SettingsService,
  addDays,
  attemptAll,
  environment,
  isDayInRange,
  readDate,
  subtractDays,
} from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, forkJoin, map, of, switchMap } from 'rxjs';
import { AbsenceMapper, AbsenceRecord } from './absences/absence.mapper';
import {
  EmployeeStatus,
  EmployeeStatusMapper,
  EmployeeStatusReply,
} from './attendance/employee-status.mapper';
import {
  HolidayPreferenceReply,
  HolidayPreferences,
  HolidayPreferencesMapper,
} from './holidays/holiday-preferences.mapper';
import { HolidaysFilter, toHolidaysRequest } from './holidays/holidays-filter';
import {
  HolidaysPeriods,
  HolidaysPeriodsMapper,
  HolidaysPeriodsReply,
} from './holidays/holidays-periods.mapper';
import { AvailableActions } from './kiv-staff-types';
import { KivClient } from './kiv.client';
import { MapperUtils } from './mapper-utils';
import { ReplyOf } from './reply-of';
import { ShiftProposalTileMapper } from './shift-proposals/shift-proposal-tile.mapper';
import {
  ShiftProposal,
  ShiftProposalMapper,
  ShiftProposalReply,
} from './shift-proposals/shift-proposal.mapper';
import { ShiftDay, ShiftDayMapper, ShiftDayReply } from './shifts/shift-day.mapper';
import { ShiftTileMapper, ShiftTileSource } from './shifts/shift-tile.mapper';
import { KivUserDataService } from './user-data/kiv-user-data.service';

/**
 * What the home page and the schedule ask of the time-and-attendance service. What only later screens need has
 * services of its own: `ClockingService`, `EmployeeDocumentsService`, `HolidaysService`, `ShiftProposalAnswerService`,
 * `ShiftsService` and `WorkedTimeService`.
 */
@Injectable({ providedIn: 'root' })
export class KivStaffService {
  private readonly client = inject(KivClient);
  private readonly mapper = inject(MapperService);
  private readonly mapperUtils = inject(MapperUtils);
  private readonly settingsService = inject(SettingsService);
  private readonly userDataService = inject(KivUserDataService);

  /** The user's record at the active operator, and every change of it. Null while there is none. */
  readonly kivUserData$ = this.userDataService.kivUserData$;

  getEmployeeStatusWithoutUnit(): Observable<EmployeeStatus> {
    const path = environment.kivTimeAttendanceStaffEmployeeStatusWithoutUnitApiEndpoint;
    return this.client.get<EmployeeStatusReply>(path).pipe(this.mapper.map(EmployeeStatusMapper));
  }

  /** The day of the next shift; null when there is none. */
  getNextShift(): Observable<ShiftDay | null> {
    return this.client
      .get<ShiftDayReply | null>(environment.kivShiftStaffNextShiftsApiEndpoint)
      .pipe(switchMap((day) => (day ? this.mapper.map(day, ShiftDayMapper) : of(null))));
  }

  /** The shift plan, as many weeks back and ahead as the operator shows. */
  getShifts(): Observable<ShiftDay[]> {
    const weeksAgo = this.settingsService.getSettingValue('shiftsWeeksAgo') || 0;
    const futureWeeks = this.settingsService.getSettingValue('shiftsFutureWeeks') || 1;
    return this.client.get<ShiftDayReply[]>(environment.kivShiftStaffShiftsApiEndpoint).pipe(
      this.mapper.mapArray(ShiftDayMapper),
      map((days) => {
        const today = new Date();
        const [from, to] = [subtractDays(today, 7 * weeksAgo), addDays(today, 7 * futureWeeks)];
        return days.filter(({ businessDate }) => {
          const day = readDate(businessDate);
          return day && isDayInRange(day, from, to);
        });
      }),
    );
  }

  /** What an employee at work can do, and nobody else. */
  getWorkingActions(): AvailableActions[] {
    return [
      AvailableActions.BreakIn,
      AvailableActions.BreakOut,
      AvailableActions.ClockOut,
      AvailableActions.SwitchJob,
      AvailableActions.ClockOutQR,
      AvailableActions.ClockOutGPS,
    ];
  }

  /** Today's clock-in of an employee at work, then the next shift. */
  getWorkingAndNextShiftTiles(): Observable<Tile[]> {
    return attemptAll((attempt) =>
      forkJoin([attempt(this.getEmployeeStatusWithoutUnit(), {}), attempt(this.getNextShift(), null)]).pipe(
        switchMap(([employeeStatus, nextShift]) => this.mapShiftTiles(employeeStatus, nextShift)),
      ),
    );
  }

  getShiftProposalByEmployeeId(): Observable<ShiftProposal[]> {
    const path = environment.shiftProposalEmployeeShiftProposalByEmployeeId;
    return this.client.query<ShiftProposalReply[]>(path, {}).pipe(this.mapper.mapArray(ShiftProposalMapper));
  }

  /** The proposals that wait for an answer, the earliest shift first. */
  getShiftProposalsTilesList(): Observable<Tile[]> {
    return this.getShiftProposalByEmployeeId().pipe(
      map((proposals) => this.mapperUtils.filterCurrentShiftProposals(proposals)),
      this.mapper.mapArray(ShiftProposalTileMapper),
    );
  }

  getAbsences(employeeId: number, unitId: number): Observable<AbsenceRecord[]> {
    const body = { EmployeeId: employeeId, Units: [unitId] };
    // The types' names come in the language of the device, which may be none of the app's.
    const headers = new HttpHeaders({ Lang: (navigator.language ?? '').split(/[-_]/)[0] });
    return this.client
      .query<ReplyOf<AbsenceRecord>[]>(environment.getAbsenteeismIncidences, body, headers)
      .pipe(this.mapper.mapArray(AbsenceMapper));
  }

  getHolidaysPeriods(): Observable<HolidaysPeriods> {
    return this.client
      .get<HolidaysPeriodsReply>(environment.kivHolidaysStaffHolidaysPeriods)
      .pipe(this.mapper.map(HolidaysPeriodsMapper));
  }

  /** The requests for holidays that have been answered. */
  getHolidaysConfirmation(filter: HolidaysFilter): Observable<HolidayPreferences> {
    const path = environment.postKivHolidaysStaffConfirmationDataApiEndpoint;
    return this.client.query<HolidayPreferenceReply[]>(path, toHolidaysRequest(filter)).pipe(
      map((preferences) => ({ MaxNumberOfPreference: preferences.length, Preferences: preferences })),
      this.mapper.map(HolidayPreferencesMapper),
    );
  }

  private mapShiftTiles(
    employeeStatus: Partial<EmployeeStatus>,
    nextShift: ShiftDay | null,
  ): Observable<Tile[]> {
    const { attendanceControl, availableActionsList } = employeeStatus;
    const workingAction = this.getWorkingActions();
    const isWorking = availableActionsList?.some((action) => workingAction.includes(action));
    const hasNextShift = nextShift?.shifts.at(0)?.startDate != null;

    const sources: ShiftTileSource[] = [];
    // Without a clock-in this tile would be about the next shift, too.
    if (isWorking && (attendanceControl?.length || !hasNextShift)) {
      sources.push({ employeeStatus, workingAction, nextShift });
    }
    if (hasNextShift) sources.push({ employeeStatus, workingAction: [], nextShift });
    return this.mapper.mapArray(sources, ShiftTileMapper);
  }
}
