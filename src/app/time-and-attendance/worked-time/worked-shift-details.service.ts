import { Injectable, inject, signal } from '@angular/core';
import { SessionRecord, SessionService } from '@app/core';
import { Tile } from '@app/tiles';
import { Observable, map, of, switchMap } from 'rxjs';
import { StaffPermissions } from '../kiv-staff-types';
import { listColleagues } from '../shifts/list-colleagues';
import { Colleague } from '../shifts/shift.mapper';
import { ShiftsService } from '../shifts/shifts.service';

/** The worked day that the drawer is open for; null while it is closed. */
@Injectable({ providedIn: 'root' })
export class WorkedShiftDetailsService {
  private readonly shiftsService = inject(ShiftsService);
  private readonly permissions = new SessionRecord(() => this.shiftsService.getActionsByEmployee());

  private readonly shiftDetails = signal<Tile | null>(null);
  readonly shiftDetailsSignal = this.shiftDetails.asReadonly();

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.closeDrawer());
  }

  showShiftDetails(tile: Tile): void {
    this.shiftDetails.set(tile);
  }

  closeDrawer(): void {
    this.shiftDetails.set(null);
  }

  /** Who worked on a day such as "Tue Mar 05 2024", in the order of their shifts. Not everybody may know. */
  getShiftMates(day: string): Observable<Colleague[]> {
    return this.permissions.answer$.pipe(
      switchMap((permissions) =>
        permissions?.includes(StaffPermissions.VIEW_COWORKER_SHIFT_MATES)
          ? this.shiftsService.getColleaguesOnShift(day)
          : of([]),
      ),
      map(listColleagues),
    );
  }
}
