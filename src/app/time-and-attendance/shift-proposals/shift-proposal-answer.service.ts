import { Injectable, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NotificationService, SessionService, environment, withoutTimezoneOffset } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, finalize, takeUntil } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftProposalStatus } from '../kiv-staff-types';
import { KivClient } from '../kiv.client';
import { ShiftProposalDrawerService } from './shift-proposal-drawer.service';

type Answer = ShiftProposalStatus.ACCEPTED | ShiftProposalStatus.REJECTED;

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
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);
  private readonly shownProposal = toSignal(this.drawerService.shiftProposal$);
  private readonly pending = signal<ShiftProposalAnswer | null>(null);

  /** Until it has arrived there is no other. */
  readonly pendingAnswer = this.pending.asReadonly();

  answer(proposal: CalendarTile | Tile, status: Answer): void {
    if (this.pending()) return;
    const answer: ShiftProposalAnswer = {
      Id: proposal.idStaffProposal,
      IdProposal: proposal.idProposal,
      IdEmployee: null,
      NotificationDate: null,
      ResponseDate: withoutTimezoneOffset(new Date()),
      StateProposalEmployee: status,
      IdCenter: null,
    };
    this.pending.set(answer);
    this.modifyStaffProposal(answer)
      .pipe(
        takeUntil(this.session.ended$),
        finalize(() => this.pending.set(null)),
      )
      .subscribe({
        next: () => {
          this.confirm(status);
          // On a slow connection the employee may have opened another one meanwhile, or the same one from another list.
          if (this.shownProposal()?.idProposal === answer.IdProposal) this.drawerService.closeDrawer();
        },
        error: () => this.notificationService.showToast('error', 'common.error'),
      });
  }

  modifyStaffProposal(answer: ShiftProposalAnswer): Observable<unknown> {
    return this.client.put(environment.shiftProposalEmployeeModifyStaffProposalApiEndpoint, answer);
  }

  private confirm(status: Answer): void {
    if (status === ShiftProposalStatus.ACCEPTED) {
      this.drawerService.onAcceptAction();
      this.notificationService.showToast('success', 'kiv-staff.toast-message.shift-proposal-accepted');
    } else {
      this.drawerService.onRejectAction();
      this.notificationService.showToast('success', 'kiv-staff.toast-message.shift-proposal-rejected');
    }
  }
}
