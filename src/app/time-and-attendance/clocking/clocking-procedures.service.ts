import {
  DestroyRef,
  ErrorHandler,
  Injectable,
  computed,
  effect,
  inject,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NotificationService, SessionService, isUnanswered } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { Observable, switchMap } from 'rxjs';
import { AttendanceControl } from '../attendance/attendance-control.mapper';
import { ClockingService } from '../attendance/clocking.service';
import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions, TypeOfListItems } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { KivUserData } from '../user-data/kiv-user-data.mapper';
import { KivUserDataService } from '../user-data/kiv-user-data.service';
import { ActionDrawerService } from './action-drawer.service';
import { findOpenEntry, hasNewOpenEntry, isAtWorkstation, offers } from './booked-time';
import { EmployeeStatusService } from './employee-status.service';
import { EndBreakModalComponent } from './end-break-modal.component';
import { EndShiftPopupComponent } from './end-shift-popup.component';
import { PositionCheckService } from './position-check.service';
import { CalledOffError, MissingRecordError, Procedure } from './procedure';
import { QrService } from './qr.service';
import { StartShiftPopupComponent } from './start-shift-popup.component';
import { BookingCheck, TimeBookingService } from './time-booking.service';

const { BREAKS, JOBS, LOCATIONS } = TypeOfListItems;

/** The ways from a tap on an action to a booked time, one at a time. The page provides it. */
@Injectable()
export class ClockingProceduresService {
  private readonly clockingService = inject(ClockingService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly drawer = inject(ActionDrawerService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly positionCheck = inject(PositionCheckService);
  private readonly qrService = inject(QrService);
  private readonly session = inject(SessionService);
  private readonly employeeStatus = inject(EmployeeStatusService);
  private readonly timeBooking = inject(TimeBookingService);
  private readonly userDataService = inject(KivUserDataService);

  private readonly procedure = signal<Procedure | undefined>(undefined);
  readonly actionUnderWay = computed(() => this.procedure()?.type);
  /** Those of before would be tapped in vain, or the new ones by mistake. */
  readonly areActionsChanging = computed(
    () => this.timeBooking.isSending() || this.employeeStatus.isLoading(),
  );

  constructor() {
    this.session.ended$.pipe(takeUntilDestroyed()).subscribe(() => this.end());
    this.destroyRef.onDestroy(() => {
      // Whoever leaves between the last confirmation and the booking would believe that it is booked.
      const procedure = this.procedure();
      if (procedure && !procedure.awaitsEmployee && !this.timeBooking.isSending()) {
        this.notificationService.showToast('error', 'common.error');
      }
      this.end();
    });
    // Booked from this page, but before it was left and opened again: the status may be older.
    if (this.timeBooking.isSending()) {
      const reload = effect(() => {
        if (this.timeBooking.isSending()) return;
        untracked(() => this.employeeStatus.loadShiftData());
        reload.destroy();
      });
    }
  }

  /** Ends whatever an earlier tap has begun, unless that is being sent already. A tap can be quicker than the screen. */
  async handleActionButton(type: AvailableActions): Promise<void> {
    if (this.areActionsChanging()) return;
    this.end();
    this.employeeStatus.countAsWorking(false);
    const procedure = new Procedure(type, this.errorHandler);
    this.procedure.set(procedure);
    try {
      const failure = await procedure.attempt(() => this.take(procedure));
      if (failure) this.notificationService.showToast('error', failure);
      if (!this.destroyRef.destroyed) this.employeeStatus.loadShiftData();
    } catch {
      // It has been called off.
    }
    if (this.procedure() === procedure) this.end();
  }

  onCloseDrawer(): void {
    if (!this.timeBooking.isSending()) this.end();
  }

  private end(): void {
    this.procedure()?.end();
    this.procedure.set(undefined);
    this.drawer.close();
  }

  private async take(procedure: Procedure): Promise<void> {
    switch (procedure.type) {
      case AvailableActions.QR:
        procedure.selectedUnitId = await this.checkQrCode(procedure);
        if (!this.drawer.getItems(JOBS).length) {
          await procedure.confirm(this.modalService.open<boolean>(StartShiftPopupComponent));
        }
        return this.chooseAndClockIn(procedure, [JOBS]);
      case AvailableActions.GPS:
        procedure.selectedUnitId = await this.positionCheck.checkPosition(procedure);
        return this.chooseAndClockIn(procedure, [JOBS]);
      case AvailableActions.Remote:
        return this.chooseAndClockIn(procedure, [LOCATIONS, JOBS]);
      case AvailableActions.BreakIn:
        return this.drawer.choose(procedure, [BREAKS], () => this.startBreak(procedure));
      case AvailableActions.BreakOut:
        await procedure.confirm(this.modalService.open<boolean>(EndBreakModalComponent));
        return this.endBreak();
      case AvailableActions.SwitchJob:
        return this.drawer.choose(procedure, [JOBS], () => this.switchJob(procedure));
      case AvailableActions.ClockOutQR:
        await this.checkQrCode(procedure);
        return this.clockOut(procedure);
      case AvailableActions.ClockOutGPS:
        await this.positionCheck.checkPosition(procedure);
        return this.clockOut(procedure);
      case AvailableActions.ClockOut:
        return this.clockOut(procedure);
      case AvailableActions.ClockIn:
      case AvailableActions.ClockInWithJobs:
        throw new CalledOffError(); // no button stands for them
    }
  }

  /** The unit that the code belongs to. */
  private async checkQrCode(procedure: Procedure): Promise<number> {
    const unitId$ = this.qrService
      .scanCode()
      .pipe(switchMap(({ rawValue }) => this.clockingService.validateQrCode(rawValue)));
    try {
      return await procedure.waitForEmployee(unitId$);
    } catch (error) {
      if (error instanceof CalledOffError) throw error;
      const isUnreachable = isUnanswered(error);
      const text = isUnreachable ? 'error.no-connection-title' : 'kiv-staff.toast-message.qr-code-failed';
      this.notificationService.showToast('error', text);
      throw new CalledOffError();
    }
  }

  private chooseAndClockIn(procedure: Procedure, types: TypeOfListItems[]): Promise<void> {
    const hasChoice = types.some((type) => this.drawer.getItems(type).length);
    const proceed = () => this.clockIn(procedure);
    return hasChoice ? this.drawer.choose(procedure, types, proceed) : proceed();
  }

  private async clockIn(procedure: Procedure): Promise<void> {
    const { selectedJobId, selectedLocationsId, selectedUnitId, type } = procedure;
    const user = await this.getStaffUser(procedure);
    const unitId = selectedUnitId || user.unitId;
    await this.drawer.askQuestions(procedure, user, { unitId, entry: true }, async (answers) => {
      const body = {
        EmployeeId: user.id,
        UnitId: unitId,
        IsRemote: type === AvailableActions.Remote,
        Latitude: null,
        Longitude: null,
        LocationId: selectedLocationsId || null,
        Jobs: selectedJobId
          ? [{ JobId: selectedJobId, UnitId: this.employeeStatus.employeeData()!.unitId }]
          : null,
        Answers: answers,
      };
      const request$ = this.clockingService.clockIn(body);
      await this.book(request$, 'clocked-in-successfully', hasNewOpenEntry);
      this.employeeStatus.countAsWorking(true);
    });
  }

  private async clockOut(procedure: Procedure): Promise<void> {
    await procedure.confirm(this.modalService.open<boolean>(EndShiftPopupComponent));
    const user = await this.getStaffUser(procedure);
    const unitId = this.employeeStatus.attendanceData?.unitId || user.unitId;
    await this.drawer.askQuestions(procedure, user, { unitId, entry: false }, (answers) => {
      const body = {
        EmployeeId: user.id,
        UnitId: unitId,
        Latitude: null,
        Longitude: null,
        Answers: answers,
      };
      const request$ = this.clockingService.clockOut(body);
      const isBooked = (status: EmployeeStatus) =>
        !findOpenEntry(status) &&
        !this.kivStaffService.getWorkingActions().some((action) => offers(status, action));
      return this.book(request$, 'clocked-out-successfully', isBooked);
    });
  }

  private async startBreak({ selectedBreak }: Procedure): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    const request$ = this.clockingService.breakIn(clockInId, unitId, selectedBreak!);
    const isBooked = (status: EmployeeStatus) => !offers(status, AvailableActions.BreakIn);
    await this.book(request$, 'clocked-in-break-successfully', isBooked);
  }

  private async endBreak(): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    const isBooked = (status: EmployeeStatus) => !offers(status, AvailableActions.BreakOut);
    await this.book(this.clockingService.breakOut(clockInId, unitId), 'end-break', isBooked);
  }

  private async switchJob({ selectedJobId }: Procedure): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    const request$ = this.clockingService.switchJob(clockInId, unitId, selectedJobId!);
    const isBooked = (status: EmployeeStatus) => isAtWorkstation(status, selectedJobId);
    await this.book(request$, 'workstation-changed-successfully', isBooked);
  }

  private book(request$: Observable<unknown>, message: string, isBooked: BookingCheck): Promise<void> {
    const known = this.employeeStatus.employeeData()?.attendanceControl;
    return this.timeBooking.send(request$, message, isBooked, known);
  }

  private async getStaffUser(procedure: Procedure): Promise<KivUserData> {
    const user = await procedure.wait(this.userDataService.getUserData());
    if (!user) throw new MissingRecordError();
    return user;
  }

  private getOpenEntry(): AttendanceControl {
    const entry = this.employeeStatus.attendanceData;
    if (!entry) throw new MissingRecordError();
    return entry;
  }
}
