import { ChangeDetectionStrategy, Component, computed, effect, inject } from '@angular/core';
import { I18nPipe, MapperService, findReplaced, keepLatest, withoutTimezoneOffset } from '@app/core';
import { BadgeType, ModalRef, OrvelModalService } from '@app/ui';
import { DetailsDrawerComponent, DrawerComponent, MasterModalComponent } from '@app/ui/components';
import { Observable, catchError, filter, map, of, switchMap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { HolidayPreferenceRequestMapper } from '../holidays/holiday-preference-request.mapper';
import { HolidaysService } from '../holidays/holidays.service';
import { PreferenceType } from '../kiv-staff-types';
import { ShiftsAndAbsencesService } from '../shifts-and-absences/shifts-and-absences.service';
import { ShiftRequestBody } from '../shifts/shift-request.mapper';
import { ShiftsService } from '../shifts/shifts.service';
import { HolidayPreferenceComponent, HolidayPreferenceDraft } from './holiday-preference.component';
import { RequestsService, SavedRequest } from './requests.service';
import { ShiftDetailsComponent } from './shift-details.component';
import { ShiftRequestsComponent } from './shift-requests.component';

const FORM_TITLES = {
  [PreferenceType.SHIFT]: 'kiv-staff.shift-preferences',
  [PreferenceType.HOLIDAY]: 'kiv-staff.holiday-preferences',
};

const SHIFT_FAILURE = 'kiv-staff.toast-message.shift-request-unsuccessful';
const HOLIDAY_FAILURE = 'kiv-staff.toast-message.error.holiday-request-unsuccessful';
const UPDATED = 'kiv-staff.toast-message.request-successfully-updated';

/** The details of an entry, or the form for a request: at most one of them is open. */
@Component({
  selector: 'orvel-request-drawers',
  imports: [
    DetailsDrawerComponent,
    DrawerComponent,
    HolidayPreferenceComponent,
    I18nPipe,
    ShiftDetailsComponent,
    ShiftRequestsComponent,
  ],
  templateUrl: './request-drawers.component.html',
  styles: ':host { --drawer-background-color: var(--orvel-color-white); }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestDrawersComponent {
  private readonly holidaysService = inject(HolidaysService);
  private readonly mapper = inject(MapperService);
  private readonly modalService = inject(OrvelModalService);
  private readonly shiftsService = inject(ShiftsService);
  protected readonly page = inject(ShiftsAndAbsencesService);
  protected readonly requests = inject(RequestsService);

  protected readonly PreferenceType = PreferenceType;
  protected readonly requestsTitle = computed(() => {
    const drawer = this.requests.openedDrawer();
    if (!drawer || drawer === 'details') return '';
    return `${FORM_TITLES[drawer]}-${this.requests.isEdit() ? 'edit' : 'add'}`;
  });
  protected readonly badge = computed(() => this.requests.selectedShift()?.state ?? BadgeType.None);

  private question?: ModalRef<unknown, boolean>;

  constructor() {
    effect((onCleanup) => {
      this.requests.openedDrawer();
      onCleanup(() => this.question?.closeRef()); // whoever goes elsewhere has not answered
    });
  }

  protected editPreference(tile: CalendarTile): void {
    this.requests.showForm(typeOf(tile), tile);
  }

  protected deletePreference(tile: CalendarTile): void {
    this.question = this.modalService.open<boolean>(MasterModalComponent, 'confirm-delete');
    this.question.afterClosed$.pipe(filter(({ data }) => !!data)).subscribe(() => {
      this.requests.closeDrawer();
      const deletion$ =
        typeOf(tile) === PreferenceType.HOLIDAY
          ? this.holidaysService.deleteHolidayPreference(tile.id!)
          : this.shiftsService.deleteShiftPreference(tile.businessDate!);
      this.requests.change(tile, deletion$, 'common.success.action-unsuccessful');
    });
  }

  protected postShiftRequest(body: ShiftRequestBody): void {
    const success = 'kiv-staff.toast-message.shift-requested-successfully';
    this.saveShiftRequest(this.shiftsService.postShiftRequest(body), body, { success });
  }

  protected modifyShiftRequest(body: ShiftRequestBody): void {
    const { ReasonRequest, TypeOfRequest } = body;
    const shown = toWords(this.requests.selectedShift()!);
    let former = shown;
    const changes = { ...body }; // as they are sent, to be found without an answer
    const update$ = this.requests.getStoredShift(body.BusinessDate).pipe(
      map(toWords),
      catchError(() => of(shown)), // the changes may still arrive
      switchMap((stored) => {
        former = stored;
        Object.assign(changes, keepLatest({ ReasonRequest, TypeOfRequest }, shown, stored));
        return this.shiftsService.modifyShiftRequest(changes);
      }),
    );
    const onSuccess = () => {
      const text = findReplaced({ ReasonRequest }, shown, former);
      if (text) void this.modalService.handBack({ title: 'common.replaced-text', text });
    };
    this.saveShiftRequest(update$, changes, { success: UPDATED, onSuccess });
  }

  private saveShiftRequest(
    request$: Observable<unknown>,
    body: ShiftRequestBody,
    ending: Omit<SavedRequest, 'failure'>,
  ): void {
    this.requests.save(
      request$,
      { failure: SHIFT_FAILURE, ...ending },
      ({ businessDate, reason, workRequestType }) =>
        !!businessDate?.startsWith(body.BusinessDate) &&
        workRequestType === body.TypeOfRequest &&
        reason === body.ReasonRequest,
    );
  }

  protected submitHolidayPreference(draft: HolidayPreferenceDraft): void {
    const period = this.page.filter();
    if (!period) return;
    const preference = {
      id: draft.id,
      activePeriodId: draft.activePeriodId ?? period.activePeriodId,
      startDate: withoutTimezoneOffset(draft.startDate),
      endDate: withoutTimezoneOffset(draft.endDate),
      daysDifference: draft.daysOfDifference,
      employeeId: this.page.employeeId(),
      startPeriod: period.startPeriod,
      endPeriod: period.endPeriod,
      unitId: period.unitId,
      maxNumberOfPreference: this.page.finalBalance() ?? null,
    };
    const isEdit = this.requests.isEdit();
    const request$ = this.mapper
      .map(preference, HolidayPreferenceRequestMapper)
      .pipe(
        switchMap((body) =>
          isEdit
            ? this.holidaysService.editHolidayPreference(body)
            : this.holidaysService.createHolidayPreference(body),
        ),
      );
    const success = isEdit ? UPDATED : 'kiv-staff.toast-message.request-successfully-submitted';
    this.requests.save(
      request$,
      { success, failure: HOLIDAY_FAILURE },
      ({ businessDate, dueDate, type }) =>
        type === 'holidays' &&
        businessDate === draft.startDate.toDateString() &&
        dueDate?.toDateString() === draft.endDate.toDateString(),
    );
  }
}

/** A request as its service puts it. */
const toWords = ({ reason = null, workRequestType = '' }: CalendarTile) => ({
  ReasonRequest: reason,
  TypeOfRequest: workRequestType,
});

const typeOf = ({ type }: CalendarTile): PreferenceType =>
  type === 'holidays' ? PreferenceType.HOLIDAY : PreferenceType.SHIFT;
