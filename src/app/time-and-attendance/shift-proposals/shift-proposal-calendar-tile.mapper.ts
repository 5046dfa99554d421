import { Injectable, inject } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { BadgeType } from '@app/ui';
import { CALENDAR_COLORS, CalendarTile } from '../calendar/calendar-tile';
import { ShiftProposalStatus } from '../kiv-staff-types';
import { MapperUtils } from '../mapper-utils';
import { ShiftProposal } from './shift-proposal.mapper';

/** Takes whether the proposal can still be answered. */
@Injectable({ providedIn: 'root' })
export class ShiftProposalCalendarTileMapper implements Mapper<ShiftProposal, CalendarTile, boolean> {
  private readonly mapperUtils = inject(MapperUtils);

  map(proposal: ShiftProposal, isCurrent: boolean): CalendarTile {
    const details = this.mapperUtils.getProposalDetails(proposal);
    const day = readDate(proposal.businessDate);
    const state = getState(proposal.statusProposalEmployee, isCurrent);
    const isOver = state === BadgeType.Unanswered || state === BadgeType.Declined;
    return {
      ...details,
      type: 'shift-proposal',
      id: proposal.id,
      title: details.shiftUnit,
      weekDay: this.mapperUtils.transformToDate(proposal.shiftStartDate, 'weekDay'),
      date: this.mapperUtils.transformToDate(proposal.shiftStartDate, 'dayOfMonth'),
      dueDate: day,
      businessDate: day?.toDateString(),
      isCurrent,
      state,
      jobColor: isOver ? CALENDAR_COLORS.base200 : details.jobColor,
      borderedColor: isOver ? CALENDAR_COLORS.base200 : CALENDAR_COLORS.brand,
      bGColor: CALENDAR_COLORS.base50,
    };
  }
}

function getState(answer: ShiftProposalStatus, isCurrent: boolean): BadgeType {
  if (answer === ShiftProposalStatus.ACCEPTED) return BadgeType.Accepted;
  if (answer === ShiftProposalStatus.REJECTED) return BadgeType.Declined;
  return answer === ShiftProposalStatus.PENDING && isCurrent ? BadgeType.PendingShift : BadgeType.Unanswered;
}
