import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NotificationService, SessionService, SettingsService } from '@app/core';
import { ModalRef, OrvelModalService } from '@app/ui';
import { Observable, Subject, catchError, debounceTime, filter, first, map, of, switchMap, tap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { ShiftsService } from '../shifts/shifts.service';
import { ShiftConfirmationModalComponent } from './shift-confirmation-modal.component';

/** The time for further shifts to come into view before all are sent together. */
const WAIT_MS = 500;

/**
 * Tells the service which shifts the employee has read on the page that provides this. Some operators want that
 * confirmed: then the employee is asked when leaving the list.
 */
@Injectable()
export class ShiftReadingService {
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly shiftsService = inject(ShiftsService);

  /** Seen, and not yet stored. */
  private readonly newMarkedAsViewedShifts = new Map<number, CalendarTile>();
  private readonly viewedShifts$ = new Subject<void>();
  private readonly shiftConfirmation$ = new Subject<void>();
  /** Whether the shifts are stored that the employee has confirmed, or that nobody had to confirm. */
  private readonly stored$ = new Subject<boolean>();
  private modal?: ModalRef<unknown, boolean>;
  private isConfirmed = false;
  private canLeaveUnstored = false;
  private readonly sessionNumber = this.session.number;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.modal?.closeRef());
    this.viewedShifts$
      .pipe(
        debounceTime(WAIT_MS),
        filter(() => !this.settingsService.isSettingEnabled('shiftReadingRequest')),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.shiftConfirmation$.next());
    this.shiftConfirmation$
      .pipe(
        switchMap(() => this.storeShifts()),
        takeUntilDestroyed(),
      )
      .subscribe((isStored) => this.finish(isStored));
  }

  markedAsViewedShift({ itemId, item }: { itemId?: number; item?: CalendarTile }): void {
    if (!itemId || !item) return;
    this.newMarkedAsViewedShifts.set(itemId, item);
    this.viewedShifts$.next();
  }

  /** Not while the employee's last answer is on its way. */
  showShiftConfirmationModal(): void {
    if (!this.newMarkedAsViewedShifts.size || this.modal || this.isConfirmed) return;
    const shifts = [...this.newMarkedAsViewedShifts.values()];
    this.modal = this.modalService.open<boolean>(ShiftConfirmationModalComponent, { shifts }, false);
    this.modal.afterClosed$.subscribe(({ data }) => {
      this.modal = undefined;
      if (!data) return;
      this.isConfirmed = true;
      this.shiftConfirmation$.next();
    });
  }

  /** Waits until the shifts are stored. That may fail once; nobody is kept here for ever, and no one who is signed out. */
  canLeave(): Observable<boolean> {
    const isOver = this.session.number !== this.sessionNumber;
    if (isOver || this.canLeaveUnstored || !this.newMarkedAsViewedShifts.size) return of(true);
    this.showShiftConfirmationModal();
    return this.stored$.pipe(first());
  }

  private storeShifts(): Observable<boolean> {
    const ids = [...this.newMarkedAsViewedShifts.keys()];
    if (!ids.length) return of(true);
    return this.shiftsService.setShiftReadingByEmployee(ids).pipe(
      tap(() => ids.forEach((id) => this.newMarkedAsViewedShifts.delete(id))),
      map(() => true),
      catchError(() => of(false)),
    );
  }

  private finish(isStored: boolean): void {
    if (isStored) this.modal?.closeRef();
    else if (!this.isConfirmed)
      return; // they are sent with the next ones
    else this.notificationService.showToast('error', 'common.error');
    this.isConfirmed = false;
    this.canLeaveUnstored = !isStored;
    this.stored$.next(isStored);
  }
}
