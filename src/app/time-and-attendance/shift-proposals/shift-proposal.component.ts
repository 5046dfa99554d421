import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { Tile } from '@app/tiles';
import { BadgeType } from '@app/ui';
import {
  BadgeComponent,
  ButtonComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftProposalStatus } from '../kiv-staff-types';
import { ShiftProposalAnswerService } from './shift-proposal-answer.service';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';

const STATES: Partial<Record<ShiftProposalStatus, { badge: BadgeType; icon: string }>> = {
  [ShiftProposalStatus.PENDING]: { badge: BadgeType.RSVP, icon: 'briefcase-clock' },
  [ShiftProposalStatus.ACCEPTED]: { badge: BadgeType.Accepted, icon: 'briefcase-check' },
  [ShiftProposalStatus.REJECTED]: { badge: BadgeType.Declined, icon: 'briefcase-close' },
};
const NO_STATE = { badge: BadgeType.None, icon: 'briefcase-clock' };

/** A shift on offer, which the employee takes or turns down. */
@Component({
  selector: 'orvel-shift-proposal',
  imports: [BadgeComponent, ButtonComponent, I18nPipe, OrvelIconComponent, OrvelSpinnerComponent],
  templateUrl: './shift-proposal.component.html',
  styleUrl: './shift-proposal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftProposalComponent {
  private readonly answerService = inject(ShiftProposalAnswerService);
  private readonly datePipe = inject(OrvelDatePipe);
  protected readonly drawerService = inject(ShiftProposalDrawerService);

  readonly proposal = input.required<CalendarTile | Tile>();

  protected readonly BadgeType = BadgeType;
  protected readonly state = computed(() => {
    const { statusProposalEmployee } = this.proposal();
    return (statusProposalEmployee && STATES[statusProposalEmployee as ShiftProposalStatus]) || NO_STATE;
  });
  protected readonly facts = computed(() => {
    const { shiftStartDate, workstation, time, creationUser } = this.proposal();
    return [
      { icon: 'calendar-dates', text: this.datePipe.transform(shiftStartDate), isDate: true },
      { icon: 'location-2', text: workstation },
      { icon: 'clock', text: time },
      { icon: 'user', text: creationUser },
    ].filter(({ text }) => text);
  });

  protected readonly isAnswering = computed(() => !!this.answerService.pendingAnswer());
  protected readonly isAccepting = computed(() => this.sentAnswer() === ShiftProposalStatus.ACCEPTED);
  protected readonly isRejecting = computed(() => this.sentAnswer() === ShiftProposalStatus.REJECTED);
  /** The answer to this proposal that is on its way. */
  private readonly sentAnswer = computed(() => {
    const answer = this.answerService.pendingAnswer();
    return answer?.IdProposal === this.proposal().idProposal ? answer?.StateProposalEmployee : undefined;
  });

  protected accept(): void {
    this.answerService.answer(this.proposal(), ShiftProposalStatus.ACCEPTED);
  }

  protected reject(): void {
    this.answerService.answer(this.proposal(), ShiftProposalStatus.REJECTED);
  }
}
