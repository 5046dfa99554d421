import { Injectable, inject, signal } from '@angular/core';
import { MapperService, NotificationService, SessionService, compareDates, readDate } from '@app/core';
import { Loaded } from '@app/widgets';
import { NEVER, Observable, catchError, forkJoin, map, of, takeUntil, tap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { HolidayPreferenceTileMapper } from '../holidays/holiday-preference-tile.mapper';
import { HolidayPreferences } from '../holidays/holiday-preferences.mapper';
import { HolidaysService } from '../holidays/holidays.service';
import { PreferenceType } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { ShiftsAndAbsencesService } from '../shifts-and-absences/shifts-and-absences.service';
import { ShiftRequestTileMapper } from '../shifts/shift-request-tile.mapper';
import { ShiftsService } from '../shifts/shifts.service';

/** What the employee has asked for, and the entry or the form that a drawer shows. The page provides it. */
@Injectable()
export class RequestsService {
  private readonly holidaysService = inject(HolidaysService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly notificationService = inject(NotificationService);
  private readonly page = inject(ShiftsAndAbsencesService);
  private readonly session = inject(SessionService);
  private readonly shiftsService = inject(ShiftsService);

  /** Without a holiday period there are only the requests for shifts. */
  readonly preferences = new Loaded(() => {
    const filter = this.page.filter();
    if (filter === undefined) return NEVER;
    return forkJoin([
      filter ? this.toTiles(this.holidaysService.getHolidayPreferences(filter)) : of([]),
      this.shiftsService.getShiftRequest().pipe(this.mapper.map(ShiftRequestTileMapper)),
      filter ? this.toTiles(this.kivStaffService.getHolidaysConfirmation(filter)) : of([]),
    ]).pipe(
      map((lists) =>
        lists
          .flat()
          .sort((first, second) => compareDates(readDate(first.businessDate), readDate(second.businessDate))),
      ),
    );
  });

  readonly selectedShift = signal<CalendarTile | undefined>(undefined);
  readonly openedDrawer = signal<'details' | PreferenceType | null>(null);
  readonly isEdit = signal(false);
  readonly allowShiftMates = signal(false);
  readonly isSaving = signal(false);
  private readonly changing = new Set<CalendarTile>();

  showDetails(tile: CalendarTile, allowShiftMates = false): void {
    this.selectedShift.set(tile);
    this.allowShiftMates.set(allowShiftMates);
    this.openedDrawer.set('details');
  }

  /** For a new request, unless there is one to edit. */
  showForm(type: PreferenceType, tile?: CalendarTile): void {
    this.selectedShift.set(tile);
    this.isEdit.set(!!tile);
    this.openedDrawer.set(type);
  }

  /** A form that is being sent stays, or its texts would be lost with a failure. */
  closeDrawer(): void {
    if (!this.isSaving()) this.openedDrawer.set(null);
  }

  /** Sends what stands in the form that is open. */
  save(request$: Observable<unknown>, success: string, failure: string): void {
    if (this.isSaving()) return;
    this.isSaving.set(true);
    this.send(request$, success, failure).subscribe((isStored) => {
      this.isSaving.set(false);
      if (isStored) this.closeDrawer();
    });
  }

  /** Deletes an entry, or marks it as viewed. */
  change(tile: CalendarTile, change$: Observable<unknown>, failure: string): void {
    if (this.changing.has(tile)) return;
    this.changing.add(tile);
    this.send(change$, 'common.success.action-successful', failure).subscribe(() =>
      this.changing.delete(tile),
    );
  }

  private send(request$: Observable<unknown>, success: string, failure: string): Observable<boolean> {
    return request$.pipe(
      map(() => true),
      catchError(() => of(false)),
      takeUntil(this.session.ended$),
      tap((isStored) => {
        this.notificationService.showToast(isStored ? 'success' : 'error', isStored ? success : failure);
        this.preferences.reload(); // also after a failure: perhaps only the answer got lost
      }),
    );
  }

  private toTiles(preferences$: Observable<HolidayPreferences>): Observable<CalendarTile[]> {
    return preferences$.pipe(
      map(({ preferences }) => preferences),
      this.mapper.map(HolidayPreferenceTileMapper),
    );
  }
}
