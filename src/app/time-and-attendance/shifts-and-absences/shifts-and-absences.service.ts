import { Injectable, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nService, compareDates } from '@app/core';
import { Loaded } from '@app/widgets';
import { EMPTY, NEVER, Observable, filter, of, skip } from 'rxjs';
import { createOverviewData, createPerMonthData, fromUtcMidnight } from '../holidays/holiday-figures';
import { HolidaysFilter } from '../holidays/holidays-filter';
import { HolidaysService } from '../holidays/holidays.service';
import { StaffPermissions } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { ShiftProposalDrawerService } from '../shift-proposals/shift-proposal-drawer.service';
import { ShiftsService } from '../shifts/shifts.service';

const NO_DAYS = { enjoyedHolidays: [], pendingHolidays: [], preferenceHolidays: [], scheduledHolidays: [] };

/** What several parts of the page need to know of the employee. The page provides it, so each visit asks anew. */
@Injectable()
export class ShiftsAndAbsencesService {
  private readonly holidaysService = inject(HolidaysService);
  private readonly i18n = inject(I18nService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly shiftsService = inject(ShiftsService);

  /** The employee has accepted a proposal: the plan has a further shift. */
  readonly shiftTaken$ = inject(ShiftProposalDrawerService).shiftProposalAction$.pipe(
    skip(1), // given before this visit
    filter((answer) => answer === 'accepted'),
  );

  private readonly actions = new Loaded(() => this.shiftsService.getActionsByEmployee());
  readonly employeeData = new Loaded(() => this.kivStaffService.getEmployeeStatusWithoutUnit());
  private readonly userData = toSignal(this.kivStaffService.kivUserData$);
  /** Requests need it also when the work status can't be had. */
  readonly employeeId = computed(() => this.employeeData.value()?.id ?? this.userData()?.id);
  readonly periods = new Loaded(() => this.kivStaffService.getHolidaysPeriods());
  readonly hasFailed = computed(() => this.actions.hasFailed() || this.periods.hasFailed());

  /** Undefined until it is known. Who can't be asked for has no rights. */
  private readonly permissions = computed(
    () => this.actions.value() ?? (this.actions.hasFailed() ? [] : undefined),
  );
  readonly enabledHolidays = computed(() => this.permissions()?.includes(StaffPermissions.HOLIDAYS));
  readonly isBalanceVisible = computed(() =>
    this.permissions()?.includes(StaffPermissions.SEE_HOLIDAYS_BALANCE),
  );
  readonly allowShiftMates = computed(() =>
    this.permissions()?.includes(StaffPermissions.VIEW_COWORKER_SHIFT_MATES),
  );

  private readonly sortedPeriods = computed(() =>
    (this.periods.value()?.periods ?? []).toSorted((first, second) =>
      compareDates(first.startPeriod, second.startPeriod),
    ),
  );
  /** The current holiday period: null when there is none, undefined until that is known. */
  readonly filter = computed<HolidaysFilter | null | undefined>(() => {
    const reply = this.periods.value();
    if (!reply) return this.periods.hasFailed() ? null : undefined;
    const { activePeriodId, unitId } = reply;
    const period = this.sortedPeriods().find(({ current }) => current);
    if (!period) return null;
    return { activePeriodId, unitId, startPeriod: period.startPeriod, endPeriod: period.endPeriod };
  });
  /** The last day that holidays can be asked for. */
  readonly endPeriodDate = computed(() => {
    const period = this.sortedPeriods().at(-1);
    return period && fromUtcMidnight(period.endPeriod);
  });

  private readonly summary = new Loaded(() =>
    this.forPeriod((filter) => this.holidaysService.getHolidaysData(filter)),
  );
  private readonly balance = new Loaded(() => {
    const isVisible = this.isBalanceVisible();
    if (isVisible === undefined) return NEVER;
    return isVisible ? this.forPeriod((filter) => this.holidaysService.getHolidaysBalance(filter)) : of(null);
  });
  /** The days that are left. None where the employee may not know it, or it can't be had. */
  readonly finalBalance = computed(() => this.balance.value()?.finalBalance);

  /** Undefined while they are on their way. Without months they can't be had. */
  readonly holidayFigures = computed(() => {
    if ([this.periods, this.summary, this.balance].some((answer) => answer.isLoading())) return undefined;
    const filter = this.filter();
    const summary = this.summary.value();
    const balance = this.balance.value();
    const isMissing =
      this.summary.hasFailed() || this.balance.hasFailed() || (balance === null && this.isBalanceVisible());
    if (isMissing) return { overview: createOverviewData(NO_DAYS, null), perMonthData: [] };
    if (!filter || !summary || balance === undefined) return undefined;
    return {
      overview: createOverviewData(summary, balance),
      perMonthData: createPerMonthData(filter, summary, balance, this.i18n.getCurrentCulture()),
    };
  });

  retryHolidays(): void {
    if (this.periods.hasFailed()) return this.periods.retry(); // the others ask anew for each period
    this.summary.retry();
    this.balance.retry();
  }

  private forPeriod<Answer>(request: (filter: HolidaysFilter) => Observable<Answer>): Observable<Answer> {
    const filter = this.filter();
    if (filter === undefined) return NEVER;
    return filter ? request(filter) : EMPTY;
  }
}
