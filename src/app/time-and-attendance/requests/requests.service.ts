import { Injectable, computed, inject, signal } from '@angular/core';
import { MapperService, NotificationService, Sending, compareDates, readDate, searchList } from '@app/core';
import { Loaded, LoadedParts } from '@app/widgets';
import { EMPTY, NEVER, Observable, defer, map, of, switchMap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { HolidayPreferenceTileMapper } from '../holidays/holiday-preference-tile.mapper';
import { HolidayPreferences } from '../holidays/holiday-preferences.mapper';
import { HolidaysFilter } from '../holidays/holidays-filter';
import { HolidaysService } from '../holidays/holidays.service';
import { PreferenceType } from '../kiv-staff-types';
import { KivStaffService } from '../kiv-staff.service';
import { ShiftsAndAbsencesService } from '../shifts-and-absences/shifts-and-absences.service';
import { ShiftRequestTileMapper } from '../shifts/shift-request-tile.mapper';
import { ShiftsService } from '../shifts/shifts.service';

export interface SavedRequest {
  success: string;
  failure: string;
  onSuccess?: () => void;
}

/** An entry that is changed counts as another one: requests for shifts have no number. */
const keyOf = ({ businessDate, dueDate, id, reason, type, workRequestType }: CalendarTile): string =>
  [type, id, businessDate, dueDate?.getTime(), workRequestType, reason].join();

/** What the employee has asked for, and the entry or the form that a drawer shows. The page provides it. */
@Injectable()
export class RequestsService {
  private readonly holidaysService = inject(HolidaysService);
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly notificationService = inject(NotificationService);
  private readonly page = inject(ShiftsAndAbsencesService);
  private readonly shiftsService = inject(ShiftsService);

  private readonly holidays = new Loaded(() => this.getHolidays());
  private readonly shifts = new Loaded(() => this.getShifts());
  private readonly answeredHolidays = new Loaded(() => this.getAnsweredHolidays());
  private readonly lists = [this.holidays, this.shifts, this.answeredHolidays];
  /** Without a holiday period there are only the requests for shifts. */
  readonly parts = new LoadedParts([
    { name: 'kiv-staff.holidays', answer: this.page.periods },
    { name: 'kiv-staff.holiday-preferences', answer: this.holidays },
    { name: 'kiv-staff.shift-preferences', answer: this.shifts },
    { name: 'kiv-staff.holidays', answer: this.answeredHolidays },
  ]);
  readonly preferences = computed(() =>
    this.parts.isLoading()
      ? []
      : this.lists
          .flatMap((list) => list.value() ?? [])
          .sort((first, second) => compareDates(readDate(first.businessDate), readDate(second.businessDate))),
  );

  readonly selectedShift = signal<CalendarTile | undefined>(undefined);
  readonly openedDrawer = signal<'details' | PreferenceType | null>(null);
  readonly isEdit = signal(false);
  readonly allowShiftMates = signal(false);
  private readonly saving = new Sending('saved request');
  readonly isSaving = computed(() => this.saving.isSending());
  private readonly changing = new Sending('changed request');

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
  save(
    request$: Observable<unknown>,
    { onSuccess, ...texts }: SavedRequest,
    isSame: (entry: CalendarTile) => boolean,
  ): void {
    const isHoliday = this.openedDrawer() === PreferenceType.HOLIDAY;
    const former = (isHoliday ? this.holidays : this.shifts).value();
    const list$ = defer(() => (isHoliday ? this.getHolidays() : this.getShifts()));
    this.saving.send<unknown>(request$, {
      ...texts,
      search: searchList(list$, isSame, former, keyOf),
      onSuccess: () => {
        this.openedDrawer.set(null);
        this.reload();
        onSuccess?.();
      },
      onFailure: () => this.reload(),
    });
  }

  /** The request for a day as it is by now. Yields none when it has been deleted elsewhere. */
  getStoredShift(day: string): Observable<CalendarTile> {
    return this.getShifts().pipe(
      map((shifts) => shifts.find(({ businessDate }) => businessDate?.startsWith(day))),
      switchMap((shift) => {
        if (shift) return of(shift);
        this.notificationService.showToast('info', 'kiv-staff.toast-message.request-deleted');
        this.showForm(PreferenceType.SHIFT); // what was typed can be sent as a new one
        this.reload();
        return EMPTY;
      }),
    );
  }

  /** Deletes an entry, or marks it as viewed. */
  change(entry: CalendarTile, change$: Observable<unknown>, failure: string): void {
    const isAsBefore = (other: CalendarTile) => keyOf(other) === keyOf(entry) && other.state === entry.state;
    const find = () => this.getListOf(entry).pipe(map((entries) => !entries.some(isAsBefore) || undefined));
    this.changing.send(change$, {
      about: keyOf(entry),
      success: 'common.success.action-successful',
      failure,
      search: { find },
      onSuccess: () => this.reload(),
      onFailure: () => this.reload(), // perhaps it has been changed elsewhere
    });
  }

  reload(): void {
    for (const list of this.lists) list.reload();
  }

  private getListOf({ acceptedState, type }: CalendarTile): Observable<CalendarTile[]> {
    if (acceptedState) return this.getAnsweredHolidays();
    return type === 'holidays' ? this.getHolidays() : this.getShifts();
  }

  private getShifts(): Observable<CalendarTile[]> {
    return this.shiftsService.getShiftRequest().pipe(this.mapper.map(ShiftRequestTileMapper));
  }

  private getHolidays(): Observable<CalendarTile[]> {
    return this.forPeriod((filter) => this.holidaysService.getHolidayPreferences(filter));
  }

  private getAnsweredHolidays(): Observable<CalendarTile[]> {
    return this.forPeriod((filter) => this.kivStaffService.getHolidaysConfirmation(filter));
  }

  private forPeriod(
    request: (filter: HolidaysFilter) => Observable<HolidayPreferences>,
  ): Observable<CalendarTile[]> {
    const filter = this.page.filter();
    if (!filter) return filter === null ? of([]) : NEVER;
    return request(filter).pipe(
      map(({ preferences }) => preferences),
      this.mapper.map(HolidayPreferenceTileMapper),
    );
  }
}
