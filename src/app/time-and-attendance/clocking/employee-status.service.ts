import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { whenOutdated } from '@app/core';
import { Loaded } from '@app/widgets';
import { Observable, Subject, Subscription, catchError, of, take, tap } from 'rxjs';
import { AttendanceControl } from '../attendance/attendance-control.mapper';
import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { ShiftTileMapper } from '../shifts/shift-tile.mapper';
import { WorkedTimeService } from '../worked-time/worked-time.service';
import { findOpenEntry } from './booked-time';
import { createEmployeeActions } from './create-employee-actions';

/** Whether the employee is working, what they can do now, and what they have worked. The page provides it. */
@Injectable()
export class EmployeeStatusService {
  private readonly kivStaffService = inject(KivStaffService);
  private readonly shiftTileMapper = inject(ShiftTileMapper);
  private readonly workedTimeService = inject(WorkedTimeService);

  private readonly status = signal<EmployeeStatus | undefined>(undefined);
  /** The last one that came. What has been begun with it goes on while a newer one is on its way. */
  readonly employeeData = this.status.asReadonly();
  readonly isLoading = signal(true);
  readonly isEmployeeStatusAvailable = signal(true);
  private readonly answers = new Subject<EmployeeStatus | null>();
  private loading = Subscription.EMPTY;

  private readonly availableActions = signal<readonly AvailableActions[]>([]);
  readonly actions = this.availableActions.asReadonly();
  /** The status may know of a clock-in later than the employee does. */
  private workingOverride = false;

  private openEntry?: AttendanceControl;
  /** The clock-in that breaks and changes of workstation belong to. */
  get attendanceData(): AttendanceControl | undefined {
    return this.openEntry;
  }

  readonly shiftData = new Loaded(() => this.kivStaffService.getNextShift());
  readonly employeeWorkedDays = new Loaded(() => this.workedTimeService.getAttendanceHistory());

  /** Today's clock-in doesn't wait for the next shift, and is there without one. */
  readonly shiftTile = computed(() => {
    const employeeStatus = this.employeeData();
    const nextShift = this.shiftData.value();
    if (this.isLoading() || !employeeStatus) return undefined;
    const tile = this.shiftTileMapper.map({
      employeeStatus,
      workingAction: this.kivStaffService.getWorkingActions(),
      nextShift: nextShift ?? null,
      tileActionButton: false,
    });
    return tile.notShift && nextShift === undefined ? undefined : tile;
  });

  private readonly reloads = new Subject<void>();
  /** All else that the page shows is to be loaded anew, too. */
  readonly reloads$ = this.reloads.asObservable();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.loading.unsubscribe());
    this.loadStatus();
    // The employee may have clocked in or out elsewhere.
    whenOutdated().subscribe(() => {
      this.countAsWorking(false);
      this.loadShiftData();
    });
  }

  /** Loads all anew. Tells once what the new status is, or null when it can't be had. */
  loadShiftData(): Observable<EmployeeStatus | null> {
    this.shiftData.reload();
    this.employeeWorkedDays.reload();
    this.reloads.next();
    return this.loadStatus();
  }

  countAsWorking(isWorking: boolean): void {
    this.workingOverride = isWorking;
  }

  /** Only the newest request counts, also for whoever waits for the answer to an earlier one. */
  private loadStatus(): Observable<EmployeeStatus | null> {
    this.loading.unsubscribe();
    this.isLoading.set(true);
    this.isEmployeeStatusAvailable.set(true);
    this.loading = this.kivStaffService
      .getEmployeeStatusWithoutUnit()
      .pipe(
        tap((status) => this.setStatus(status)),
        catchError(() => of(null)),
      )
      .subscribe((status) => {
        this.isLoading.set(false);
        this.isEmployeeStatusAvailable.set(!!status);
        this.answers.next(status);
      });
    return this.answers.pipe(take(1));
  }

  private setStatus(status: EmployeeStatus): void {
    const actions = createEmployeeActions(status, (list) => this.isWorking(list));
    const attendanceControl = status.attendanceControl?.toSorted(
      (first, second) => second.clockInId - first.clockInId,
    );
    this.openEntry = this.isWorking(actions) ? (findOpenEntry(status) ?? this.openEntry) : undefined;

    this.availableActions.set(actions);
    this.status.set({
      ...status,
      availableActionsList: status.availableActionsList && actions,
      attendanceControl,
    });
  }

  private isWorking(actions: readonly AvailableActions[]): boolean {
    const workingActions = this.kivStaffService.getWorkingActions();
    return this.workingOverride || actions.some((action) => workingActions.includes(action));
  }
}
