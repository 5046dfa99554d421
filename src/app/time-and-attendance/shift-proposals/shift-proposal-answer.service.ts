import { Injectable, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NotificationService, Sending, environment, explainRefusal, withoutTimezoneOffset } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, map } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftProposalStatus } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { KivClient } from '../kiv.client';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';
import { ShiftProposal } from './shift-proposal.mapper';

type Answer = ShiftProposalStatus.ACCEPTED | ShiftProposalStatus.REJECTED;

const ANSWERS = { [ShiftProposalStatus.ACCEPTED]: 'accepted', [ShiftProposalStatus.REJECTED]: 'rejected' };

/** The service knows by itself what is null. */
export interface ShiftProposalAnswer {
  Id?: number;
  IdProposal?: number;
  IdEmployee: null;
  NotificationDate: null;
  ResponseDate: Date;
  StateProposalEmployee: Answer;
  IdCenter: null;
}

/** Sends the employee's answers, also when the drawer is closed meanwhile. */
@Injectable({ providedIn: 'root' })
export class ShiftProposalAnswerService {
  private readonly client = inject(KivClient);
  private readonly drawerService = inject(ShiftProposalDrawerService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly notificationService = inject(NotificationService);
  private readonly shownProposal = toSignal(this.drawerService.shiftProposal$);
  private readonly sending = new Sending('shift proposal');
  private readonly lastAnswer = signal<ShiftProposalAnswer | null>(null);

  /** Until it has arrived there is no other. */
  readonly pendingAnswer = computed(() => (this.sending.isSending() ? this.lastAnswer() : null));

  answer(proposal: CalendarTile | Tile, status: Answer): void {
    if (this.sending.isSending()) return;
    const answer: ShiftProposalAnswer = {
      Id: proposal.idStaffProposal,
      IdProposal: proposal.idProposal,
      IdEmployee: null,
      NotificationDate: null,
      ResponseDate: withoutTimezoneOffset(new Date()),
      StateProposalEmployee: status,
      IdCenter: null,
    };
    this.lastAnswer.set(answer);
    const sent$ = this.modifyStaffProposal(answer).pipe(
      explainRefusal(this.findWhetherGone(answer), () => {
        this.notificationService.showToast('info', 'common.no-longer-available');
        this.drawerService.reportGone();
        this.close(answer);
      }),
    );
    this.sending.send(sent$, {
      success: `kiv-staff.toast-message.shift-proposal-${ANSWERS[status]}`,
      search: { find: () => this.findAnswer(answer) },
      onSuccess: () => {
        if (status === ShiftProposalStatus.ACCEPTED) this.drawerService.onAcceptAction();
        else this.drawerService.onRejectAction();
        this.close(answer);
      },
    });
  }

  modifyStaffProposal(answer: ShiftProposalAnswer): Observable<unknown> {
    return this.client.put(environment.shiftProposalEmployeeModifyStaffProposalApiEndpoint, answer);
  }

  /** On a slow connection the employee may have opened another one meanwhile, or the same one from another list. */
  private close({ IdProposal }: ShiftProposalAnswer): void {
    if (this.shownProposal()?.idProposal === IdProposal) this.drawerService.closeDrawer();
  }

  /** Whether it has been answered elsewhere, or somebody else has the shift. */
  private findWhetherGone({ Id }: ShiftProposalAnswer): Observable<true | undefined> {
    return this.kivStaffService
      .getShiftProposalsTilesList()
      .pipe(map((open) => open.every(({ idStaffProposal }) => idStaffProposal !== Id) || undefined));
  }

  private findAnswer({ Id, StateProposalEmployee }: ShiftProposalAnswer): Observable<true | undefined> {
    const isAnswered = (proposal: ShiftProposal) =>
      proposal.idStaffProposal === Id && proposal.statusProposalEmployee === StateProposalEmployee;
    return this.kivStaffService
      .getShiftProposalByEmployeeId()
      .pipe(map((proposals) => proposals.some(isAnswered) || undefined));
  }
}
