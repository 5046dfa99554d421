import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** The shift proposal that the drawer shows; null while it is closed. */
@Injectable({ providedIn: 'root' })
export class ShiftProposalDrawerService {
  private readonly shiftProposal = new BehaviorSubject<object | null>(null);
  readonly shiftProposal$ = this.shiftProposal.asObservable();

  shiftFinderProposal(proposal: object): void {
    this.shiftProposal.next(proposal);
  }

  closeDrawer(): void {
    this.shiftProposal.next(null);
  }
}
