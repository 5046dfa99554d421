import { Injectable, inject } from '@angular/core';
import { DateFormat, OrvelDatePipe, SettingsService, readDate, startOfDay, toUtcMidnight } from '@app/core';
import { CALENDAR_COLORS, CalendarTile } from './calendar/calendar-tile';
import { ShiftProposalStatus } from './kiv-staff-types';
import { ShiftProposal } from './shift-proposals/shift-proposal.mapper';
import { ShiftRecord } from './shifts/shift.mapper';

/** What the mappers of shifts and proposals have in common. */
@Injectable({ providedIn: 'root' })
export class MapperUtils {
  private readonly datePipe = inject(OrvelDatePipe);
  private readonly settingsService = inject(SettingsService);

  /** What is no date gives no text, and costs no tile. */
  transformToDate(date: Date | string | null | undefined, format: DateFormat): string {
    return this.datePipe.transform(date instanceof Date ? date : readDate(date), format);
  }

  /** What the calendar entries of a day have in common. */
  getCalendarDay(date: Date): CalendarTile {
    const day = startOfDay(date);
    return {
      weekDay: this.transformToDate(day, 'weekDay'),
      date: this.transformToDate(day, 'dayOfMonth'),
      dueDate: day,
      businessDate: day.toDateString(),
      bGColor: CALENDAR_COLORS.base50,
    };
  }

  /** "08:00 - 16:00", or the start alone. */
  getTimes(start: string, end?: string | null): string {
    const times = [start, end].map((date) => this.transformToDate(date, 'shortTime'));
    return times.filter(Boolean).join(' - ');
  }

  /** Some operators don't promise when a shift ends. */
  getShiftTimes({ startDate, endDate }: ShiftRecord): string {
    return this.getTimes(
      startDate,
      this.settingsService.isSettingEnabled('notShowEndShift') ? null : endDate,
    );
  }

  /** What a proposal's tile and its entry of the calendar have in common, which is what the drawer shows. */
  getProposalDetails(proposal: ShiftProposal) {
    return {
      shiftStartDate: proposal.shiftStartDate,
      shiftUnit: proposal.businessUnitAddress ?? '',
      workstation: proposal.job,
      time: this.getTimes(proposal.shiftStartDate, proposal.shiftEndDate),
      jobPosition: proposal.jobAbbreviation ?? '',
      jobColor: proposal.jobColor ?? '',
      creationUser: proposal.creationUser ?? '',
      comments: proposal.comments,
      statusProposalEmployee: proposal.statusProposalEmployee,
      idStaffProposal: proposal.idStaffProposal,
      idProposal: proposal.id,
    };
  }

  filterPendingToShow({ status, statusProposalEmployee }: ShiftProposal): boolean {
    return status === ShiftProposalStatus.PENDING && statusProposalEmployee === ShiftProposalStatus.PENDING;
  }

  /** Those that still wait for the employee, the earliest shift first. All hold until the end of their last day. */
  filterCurrentShiftProposals(proposals: readonly ShiftProposal[]): ShiftProposal[] {
    return this.filterShiftProposals(proposals, true);
  }

  /** All the others: answered, withdrawn or too old. */
  filterHistoricalShiftProposals(proposals: readonly ShiftProposal[]): ShiftProposal[] {
    return this.filterShiftProposals(proposals, false);
  }

  private filterShiftProposals(proposals: readonly ShiftProposal[], areCurrent: boolean): ShiftProposal[] {
    const today = toUtcMidnight(new Date());
    const isCurrent = (proposal: ShiftProposal) =>
      this.filterPendingToShow(proposal) && new Date(proposal.expirationDateUTC) > today;
    return proposals
      .filter((proposal) => isCurrent(proposal) === areCurrent)
      .sort((first, second) => (first.shiftStartDate < second.shiftStartDate ? -1 : 1));
  }
}
