import { Injectable, inject } from '@angular/core';
import { SessionService } from '@app/core';
import { Tile } from '@app/tiles';
import { BehaviorSubject } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';

/** The shift proposal that the drawer shows; null while it is closed. */
@Injectable({ providedIn: 'root' })
export class ShiftProposalDrawerService {
  private readonly shiftProposal = new BehaviorSubject<CalendarTile | Tile | null>(null);
  private readonly shiftProposalAction = new BehaviorSubject<'accepted' | 'rejected' | 'gone' | null>(null);

  readonly shiftProposal$ = this.shiftProposal.asObservable();
  /** The last answer that the employee gave in the drawer, or that the shift was no longer on offer. */
  readonly shiftProposalAction$ = this.shiftProposalAction.asObservable();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.closeDrawer());
  }

  shiftFinderProposal(proposal: CalendarTile | Tile): void {
    this.shiftProposal.next(proposal);
  }

  closeDrawer(): void {
    this.shiftProposal.next(null);
  }

  onAcceptAction(): void {
    this.shiftProposalAction.next('accepted');
  }

  onRejectAction(): void {
    this.shiftProposalAction.next('rejected');
  }

  reportGone(): void {
    this.shiftProposalAction.next('gone');
  }
}
