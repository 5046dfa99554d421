import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, ErrorHandler, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SurveyAnswer, SurveyBlock } from '@app/company';
import { I18nService, MapperService, NotificationService, OrvelDatePipe, SessionService } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { EmptyError, Observable, Subject, defer, firstValueFrom, switchMap, takeUntil } from 'rxjs';
import { AttendanceControl } from '../attendance/attendance-control.mapper';
import { ClockingService } from '../attendance/clocking.service';
import { WorkClimateAnswer } from '../attendance/work-climate';
import { WorkClimateAnswersMapper } from '../attendance/work-climate-answers.mapper';
import { WorkClimateSurveyMapper } from '../attendance/work-climate-survey.mapper';
import { AvailableActions, TypeOfListItems } from '../kiv-staff-types';
import { KivUserData } from '../user-data/kiv-user-data.mapper';
import { KivUserDataService } from '../user-data/kiv-user-data.service';
import { EndBreakModalComponent } from './end-break-modal.component';
import { EndShiftPopupComponent } from './end-shift-popup.component';
import { PositionCheckService } from './position-check.service';
import { Procedure } from './procedure';
import { QrService } from './qr.service';
import { SelectItem, SelectItemGroup } from './select-item';
import { ShiftDataService } from './shift-data.service';
import { StartShiftPopupComponent } from './start-shift-popup.component';

/** What the employee has to choose or to answer before an action is sent. */
interface ActionDrawer {
  drawerTitle: string;
  drawerSelectItems?: SelectItemGroup[];
  survey?: SurveyBlock;
}

const { BREAKS, JOBS, LOCATIONS } = TypeOfListItems;

const CHOICES = {
  [LOCATIONS]: {
    subTitle: 'kiv-staff.drawer-title.choose-location',
    list: 'locations',
    chosen: 'selectedLocationsId',
  },
  [JOBS]: {
    subTitle: 'kiv-staff.drawer-title.choose-workstation',
    list: 'availableJobs',
    chosen: 'selectedJobId',
  },
  [BREAKS]: {
    subTitle: 'kiv-staff.drawer-title.choose-break-type',
    list: 'availableBreaks',
    chosen: 'selectedBreak',
  },
} as const;

const DRAWER_TITLES: Partial<Record<AvailableActions, string>> = {
  [AvailableActions.QR]: 'kiv-staff.qr-clock-in',
  [AvailableActions.GPS]: 'kiv-staff.gps-clock-in',
  [AvailableActions.Remote]: 'kiv-staff.remote-clock-in',
  [AvailableActions.BreakIn]: 'kiv-staff.to-start-break',
  [AvailableActions.SwitchJob]: 'kiv-staff.change-workstation',
};

/** The staff record or the open clock-in can't be had, so there is nothing to send. */
class MissingRecordError extends Error {}

/**
 * The ways from a tap on an action to a booked time, one at a time. The page provides it.
 *
 * Each step waits for the employee or for a service. When a procedure is called off, what it waits for throws an
 * `EmptyError`, and nothing that follows is done.
 */
@Injectable()
export class ClockingProceduresService {
  private readonly clockingService = inject(ClockingService);
  private readonly date = inject(OrvelDatePipe);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly i18n = inject(I18nService);
  private readonly mapper = inject(MapperService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly positionCheck = inject(PositionCheckService);
  private readonly qrService = inject(QrService);
  private readonly session = inject(SessionService);
  private readonly shiftData = inject(ShiftDataService);
  private readonly userDataService = inject(KivUserDataService);

  private readonly procedure = signal<Procedure | undefined>(undefined);
  readonly actionUnderWay = computed(() => this.procedure()?.type);
  readonly drawer = signal<ActionDrawer | undefined>(undefined);
  /** Whether the drawer has been answered, and has to wait for what follows. */
  readonly isDrawerAnswered = signal(false);
  readonly isSending = signal(false);

  private readonly selectedItems = new Subject<readonly SelectItem[]>();
  private readonly surveyAnswers = new Subject<readonly SurveyAnswer[]>();

  constructor() {
    this.session.ended$.pipe(takeUntilDestroyed()).subscribe(() => this.end());
    this.destroyRef.onDestroy(() => this.end());
  }

  /** Ends whatever an earlier tap has begun, unless that is being sent already. */
  async handleActionButton(type: AvailableActions): Promise<void> {
    if (this.isSending()) return;
    this.end();
    this.shiftData.countAsWorking(false);
    const procedure = new Procedure(type);
    this.procedure.set(procedure);
    try {
      const isDone = await this.attempt(() => this.take(procedure));
      if (!isDone) this.notificationService.showToast('error', 'common.error');
      if (!this.destroyRef.destroyed) this.shiftData.loadShiftData();
    } catch {
      // It has been called off.
    }
    if (this.procedure() === procedure) this.end();
  }

  handleDrawerSelectEvent(items: readonly SelectItem[]): void {
    this.selectedItems.next(items);
  }

  handleSurveySaveEvent(answers: readonly SurveyAnswer[]): void {
    this.surveyAnswers.next(answers);
  }

  onCloseDrawer(): void {
    if (!this.isSending()) this.end();
  }

  private end(): void {
    this.procedure()?.end();
    this.procedure.set(undefined);
    this.drawer.set(undefined);
  }

  private async take(procedure: Procedure): Promise<void> {
    switch (procedure.type) {
      case AvailableActions.QR:
        procedure.selectedUnitId = await this.checkQrCode(procedure);
        if (!this.getItems(JOBS).length) {
          await procedure.confirm(this.modalService.open<boolean>(StartShiftPopupComponent));
        }
        return this.chooseAndClockIn(procedure, [JOBS]);
      case AvailableActions.GPS:
        procedure.selectedUnitId = await this.positionCheck.checkPosition(procedure);
        return this.chooseAndClockIn(procedure, [JOBS]);
      case AvailableActions.Remote:
        return this.chooseAndClockIn(procedure, [LOCATIONS, JOBS]);
      case AvailableActions.BreakIn:
        return this.choose(procedure, [BREAKS], () => this.startBreak(procedure));
      case AvailableActions.BreakOut:
        await procedure.confirm(this.modalService.open<boolean>(EndBreakModalComponent));
        return this.endBreak();
      case AvailableActions.SwitchJob:
        return this.choose(procedure, [JOBS], () => this.switchJob(procedure));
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
        throw new EmptyError(); // no button stands for them
    }
  }

  /** The unit that the code belongs to. */
  private async checkQrCode(procedure: Procedure): Promise<number> {
    const unitId$ = this.qrService
      .scanCode()
      .pipe(switchMap(({ rawValue }) => this.clockingService.validateQrCode(rawValue)));
    try {
      return await procedure.wait(unitId$);
    } catch (error) {
      if (error instanceof EmptyError) throw error;
      this.notificationService.showToast('error', 'kiv-staff.toast-message.qr-code-failed');
      throw new EmptyError();
    }
  }

  private chooseAndClockIn(procedure: Procedure, types: TypeOfListItems[]): Promise<void> {
    const hasChoice = types.some((type) => this.getItems(type).length);
    const proceed = () => this.clockIn(procedure);
    return hasChoice ? this.choose(procedure, types, proceed) : proceed();
  }

  private async clockIn(procedure: Procedure): Promise<void> {
    const { selectedJobId, selectedLocationsId, selectedUnitId, type } = procedure;
    const user = await this.getStaffUser(procedure);
    const unitId = selectedUnitId || user.unitId;
    await this.askQuestions(procedure, user, { unitId, entry: true }, async (answers) => {
      const body = {
        EmployeeId: user.id,
        UnitId: unitId,
        IsRemote: type === AvailableActions.Remote,
        Latitude: null,
        Longitude: null,
        LocationId: selectedLocationsId || null,
        Jobs: selectedJobId
          ? [{ JobId: selectedJobId, UnitId: this.shiftData.employeeData()!.unitId }]
          : null,
        Answers: answers,
      };
      await this.send(this.clockingService.clockIn(body), 'clocked-in-successfully');
      this.shiftData.countAsWorking(true);
    });
  }

  private async clockOut(procedure: Procedure): Promise<void> {
    await procedure.confirm(this.modalService.open<boolean>(EndShiftPopupComponent));
    const user = await this.getStaffUser(procedure);
    const unitId = this.shiftData.attendanceData?.unitId || user.unitId;
    await this.askQuestions(procedure, user, { unitId, entry: false }, (answers) => {
      const body = {
        EmployeeId: user.id,
        UnitId: unitId,
        Latitude: null,
        Longitude: null,
        Answers: answers,
      };
      return this.send(this.clockingService.clockOut(body), 'clocked-out-successfully');
    });
  }

  private async startBreak({ selectedBreak }: Procedure): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    const request$ = this.clockingService.breakIn(clockInId, unitId, selectedBreak!);
    await this.send(request$, 'clocked-in-break-successfully');
  }

  private async endBreak(): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    await this.send(this.clockingService.breakOut(clockInId, unitId), 'end-break');
  }

  private async switchJob({ selectedJobId }: Procedure): Promise<void> {
    const { clockInId, unitId } = this.getOpenEntry();
    const request$ = this.clockingService.switchJob(clockInId, unitId, selectedJobId!);
    await this.send(request$, 'workstation-changed-successfully');
  }

  private async choose(
    procedure: Procedure,
    types: TypeOfListItems[],
    proceed: () => Promise<void>,
  ): Promise<void> {
    const drawerSelectItems = types.map((type) => ({
      subTitle: this.i18n.translate(CHOICES[type].subTitle),
      list: this.getItems(type).map((item) => ({ ...item, typeOfList: type })),
    }));
    await this.ask(procedure, { drawerSelectItems }, this.selectedItems, (items) => {
      for (const { id, typeOfList } of items) procedure[CHOICES[typeOfList].chosen] = id;
      return proceed();
    });
  }

  /** Goes on at once where the unit asks nothing. */
  private async askQuestions(
    procedure: Procedure,
    user: KivUserData,
    { entry, unitId }: { entry: boolean; unitId: number },
    proceed: (answers: WorkClimateAnswer[] | null) => Promise<void>,
  ): Promise<void> {
    const survey = await procedure.wait(
      this.clockingService.getQuestions(unitId, entry).pipe(this.mapper.map(WorkClimateSurveyMapper)),
    );
    if (!survey.questions.length) return proceed(null);
    await this.ask(procedure, { survey }, this.surveyAnswers, async (answers) =>
      proceed(await procedure.wait(this.mapper.map(answers, WorkClimateAnswersMapper, user))),
    );
  }

  /** Has the employee answer in the drawer. It stays until all that follows has been done, so that nothing is lost. */
  private async ask<Answer>(
    procedure: Procedure,
    content: Omit<ActionDrawer, 'drawerTitle'>,
    answer$: Observable<Answer>,
    proceed: (answer: Answer) => Promise<void>,
  ): Promise<void> {
    this.drawer.set({ drawerTitle: DRAWER_TITLES[procedure.type] ?? 'tile.survey', ...content });
    for (;;) {
      this.isDrawerAnswered.set(false);
      const answer = await procedure.wait(answer$);
      this.isDrawerAnswered.set(true);
      const isDone = await this.attempt(async () => {
        if (!this.shiftData.employeeData()) await this.checkStatus(procedure);
        await proceed(answer);
      });
      if (isDone) return;
      this.notificationService.showToast('error', 'common.error');
      if (this.shiftData.employeeData()) await this.attempt(() => this.checkStatus(procedure));
    }
  }

  /** After a failure: an action that is no longer offered has been booked, and only the answer got lost. */
  private async checkStatus(procedure: Procedure): Promise<void> {
    await procedure.wait(defer(() => this.shiftData.loadShiftData()));
    if (!this.shiftData.actions().includes(procedure.type)) throw new EmptyError();
  }

  /** Tells whether it has worked. */
  private async attempt(step: () => Promise<void>): Promise<boolean> {
    try {
      await step();
      return true;
    } catch (error) {
      if (error instanceof EmptyError) throw error;
      const isExpected = error instanceof HttpErrorResponse || error instanceof MissingRecordError;
      if (!isExpected) this.errorHandler.handleError(error);
      return false;
    }
  }

  /** Books a time. Whoever leaves the page meanwhile still hears how it went. */
  private async send(request$: Observable<unknown>, message: string): Promise<void> {
    this.isSending.set(true);
    try {
      await firstValueFrom(request$.pipe(takeUntil(this.session.ended$)));
    } finally {
      this.isSending.set(false);
    }
    const date = this.date.transform(new Date(), 'medium');
    const text = this.i18n.translate(`kiv-staff.toast-message.${message}`, { date });
    this.notificationService.showToast('success', text);
  }

  private async getStaffUser(procedure: Procedure): Promise<KivUserData> {
    const user = await procedure.wait(this.userDataService.getUserData());
    if (!user) throw new MissingRecordError();
    return user;
  }

  private getOpenEntry(): AttendanceControl {
    const entry = this.shiftData.attendanceData;
    if (!entry) throw new MissingRecordError();
    return entry;
  }

  private getItems(type: TypeOfListItems) {
    return this.shiftData.employeeData()?.[CHOICES[type].list] ?? [];
  }
}
