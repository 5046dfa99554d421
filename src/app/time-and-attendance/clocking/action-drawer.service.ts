/*
 * Puts a procedure's questions to the employee and carries on with the answer. choose() offers
 * lists and askQuestions() the unit's survey; both rely on ask(), which fills the drawer, waits
 * for what the component sends through one of the two subjects, and then runs the caller's
 * proceed. If that fails, the drawer stays open for another answer. All calls share one content
 * signal, so a second question replaces the first. After a success the drawer still has to be
 * closed with close().
 */
import { Injectable, inject, signal } from '@angular/core';
import { I18nService, MapperService, NotificationService } from '@app/core';
import { SurveyAnswer, SurveyBlock } from '@app/surveys';
import { Observable, Subject, defer, tap } from 'rxjs';
import { ClockingService } from '../attendance/clocking.service';
import { ListItem } from '../attendance/employee-status.mapper';
import { WorkClimateAnswer } from '../attendance/work-climate';
import { WorkClimateAnswersMapper } from '../attendance/work-climate-answers.mapper';
import { WorkClimateSurveyMapper } from '../attendance/work-climate-survey.mapper';
import { AvailableActions, TypeOfListItems } from '../kiv-staff-types';
import { KivUserData } from '../user-data/kiv-user-data.mapper';
import { EmployeeStatusService } from './employee-status.service';
import { CalledOffError, Procedure } from './procedure';
import { TimeBookingService } from './time-booking.service';
import { SelectItem, SelectItemGroup } from './select-item';

/**
 * ask() is given either lists or a survey, and the template shows whichever is set.
 */
interface ActionDrawer {
  drawerTitle: string;
  drawerSelectItems?: SelectItemGroup[];
  survey?: SurveyBlock;
}

/**
 * Ties each type of list to its subtitle, to the field of the employee's data it is read from, and
 * to the field of the procedure that takes the chosen id. "as const" keeps these names literal, so
 * that both lookups are type-checked.
 */
const CHOICES = {
  [TypeOfListItems.LOCATIONS]: {
    subTitle: 'kiv-staff.drawer-title.choose-location',
    list: 'locations',
    chosen: 'selectedLocationsId',
  },
  [TypeOfListItems.JOBS]: {
    subTitle: 'kiv-staff.drawer-title.choose-workstation',
    list: 'availableJobs',
    chosen: 'selectedJobId',
  },
  [TypeOfListItems.BREAKS]: {
    subTitle: 'kiv-staff.drawer-title.choose-break-type',
    list: 'availableBreaks',
    chosen: 'selectedBreak',
  },
} as const;

/**
 * An action that is missing here gets the title 'tile.survey' in ask().
 */
const DRAWER_TITLES: Partial<Record<AvailableActions, string>> = {
  [AvailableActions.QR]: 'kiv-staff.qr-clock-in',
  [AvailableActions.GPS]: 'kiv-staff.gps-clock-in',
  [AvailableActions.Remote]: 'kiv-staff.remote-clock-in',
  [AvailableActions.BreakIn]: 'kiv-staff.to-start-break',
  [AvailableActions.SwitchJob]: 'kiv-staff.change-workstation',
};

/** Has the employee choose and answer what is needed before a time is booked. The page provides it. */
@Injectable()
export class ActionDrawerService {
  private readonly clockingService = inject(ClockingService);
  private readonly i18n = inject(I18nService);
  private readonly mapper = inject(MapperService);
  private readonly notificationService = inject(NotificationService);
  private readonly employeeStatus = inject(EmployeeStatusService);
  private readonly timeBooking = inject(TimeBookingService);

  readonly content = signal<ActionDrawer | undefined>(undefined);
  /** Whether the employee has answered, and has to wait for what follows. */
  readonly isAnswered = signal(false);

  /**
   * A plain Subject keeps no earlier value: an answer sent while nobody listens is lost, and each
   * new try needs a new answer.
   */
  private readonly selectedItems = new Subject<readonly SelectItem[]>();
  private readonly surveyAnswers = new Subject<readonly SurveyAnswer[]>();

  handleDrawerSelectEvent(items: readonly SelectItem[]): void {
    this.selectedItems.next(items);
  }

  handleSurveySaveEvent(answers: readonly SurveyAnswer[]): void {
    this.surveyAnswers.next(answers);
  }

  close(): void {
    this.content.set(undefined);
  }

  getItems(type: TypeOfListItems): readonly ListItem[] {
    // Gives an empty list as long as the employee's data has not been loaded.
    return this.employeeStatus.employeeData()?.[CHOICES[type].list] ?? [];
  }

  async choose(procedure: Procedure, types: TypeOfListItems[], proceed: () => Promise<void>): Promise<void> {
    // Each item carries the type of its list, because the answer comes back as one flat array. A
    // location and a job chosen together thus end up in selectedLocationsId and selectedJobId.
    const drawerSelectItems = types.map((type) => ({
      subTitle: this.i18n.translate(CHOICES[type].subTitle),
      list: this.getItems(type).map((item) => ({ ...item, typeOfList: type })),
    }));
    // The ids are written while the answer passes through, so the procedure already holds them
    // when proceed runs. A later answer overwrites them.
    const choice$ = this.selectedItems.pipe(
      tap((items) => {
        for (const { id, typeOfList } of items) procedure[CHOICES[typeOfList].chosen] = id;
      }),
    );
    await this.ask(procedure, { drawerSelectItems }, choice$, proceed);
  }

  /** Goes on at once where the unit asks nothing. */
  async askQuestions(
    procedure: Procedure,
    user: KivUserData,
    { entry, unitId }: { entry: boolean; unitId: number },
    proceed: (answers: WorkClimateAnswer[] | null) => Promise<void>,
  ): Promise<void> {
    const survey = await procedure.wait(
      this.clockingService.getQuestions(unitId, entry).pipe(this.mapper.map(WorkClimateSurveyMapper)),
    );
    // No drawer opens here, and null tells proceed that nothing was asked.
    if (!survey.questions.length) return proceed(null);
    // The mapping is part of what ask() attempts, so it runs anew for each answer.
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
    this.content.set({ drawerTitle: DRAWER_TITLES[procedure.type] ?? 'tile.survey', ...content });
    // Each round takes one answer. A booking that fails shows its message, unlocks the drawer and
    // waits again; the loop ends with a success or with an error thrown by one of the waits or by
    // the check at its end.
    for (;;) {
      this.isAnswered.set(false);
      const answer = await procedure.waitForEmployee(answer$);
      this.isAnswered.set(true);
      // attempt() hands back the failure, which serves as the text of the message; a falsy result
      // means that proceed went through.
      const failure = await procedure.attempt(() => proceed(answer));
      if (!failure) return;
      this.notificationService.showToast('error', failure);
      if (this.timeBooking.mayBeBooked) continue; // the next try looks for it first, and says so
      // Reached only when the time cannot have been booked. The status is loaded again, and if the
      // action is no longer on offer, another answer would be of no use, so the procedure is
      // called off. Without a status the employee is simply asked again. defer() holds the call
      // back until it is subscribed to.
      const status = await procedure.wait(defer(() => this.employeeStatus.loadShiftData()));
      // It may have been done elsewhere.
      if (status && !this.employeeStatus.actions().includes(procedure.type)) throw new CalledOffError();
    }
  }
}
