import { ChangeDetectionStrategy, Component, OnInit, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AbstractControl, NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import {
  I18nPipe,
  I18nService,
  UnsentTextsService,
  readDay,
  startOfDay,
  toLocalIsoDate,
  toUtcMidnight,
} from '@app/core';
import {
  CalendarInputComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  DrawerFormComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import { CalendarTile } from '../calendar/calendar-tile';
import { RequestStatus, WorkType } from '../kiv-staff-types';
import { getRequestTimes } from '../shifts/shift-request-tile.mapper';
import { ShiftRequestBody } from '../shifts/shift-request.mapper';

/** How the employee would like to work on a day. */
@Component({
  selector: 'orvel-shift-requests',
  imports: [
    CalendarInputComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DrawerFormComponent,
    I18nPipe,
    OrvelInputComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './shift-requests.component.html',
  styleUrls: ['./request-fields.scss', './shift-requests.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftRequestsComponent implements OnInit {
  private readonly i18n = inject(I18nService);

  /** The employee's. */
  readonly id = input<number>();
  readonly tile = input<CalendarTile>();
  readonly isEdit = input(false);
  readonly isSaving = input(false);
  readonly onSave = output<ShiftRequestBody>();
  readonly onEdit = output<ShiftRequestBody>();

  protected readonly today = startOfDay(new Date());
  protected readonly requestTypes = [
    { key: WorkType.work, label: 'kiv-staff.request.type.work' },
    { key: WorkType.dayOff, label: 'common.day-off' },
    { key: WorkType.doNotWorkBefore, label: 'kiv-staff.request.type.do-not-work-before' },
    { key: WorkType.doNotWorkLaterThan, label: 'kiv-staff.request.type.do-not-work-later-than' },
    { key: WorkType.workingPeriod, label: 'kiv-staff.request.type.working-period' },
  ].map(({ key, label }) => ({ key, label: this.i18n.translate(label) }));

  /** The times are only enabled for the types that have them. */
  protected readonly form = inject(NonNullableFormBuilder).group(
    {
      date: [null as Date | null, Validators.required],
      requestType: [null as WorkType | null, Validators.required],
      timeFrom: [{ value: '', disabled: true }, Validators.required],
      timeTo: [{ value: '', disabled: true }, Validators.required],
      reason: ['', [Validators.required, Validators.maxLength(140)]],
    },
    { validators: isValidEndTime },
  );

  constructor() {
    inject(UnsentTextsService).watch(() => this.form.dirty && !this.isSaving());
    this.form.controls.requestType.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((type) => this.offerTimes(type));
  }

  ngOnInit(): void {
    const tile = this.tile();
    if (tile && this.isEdit()) this.setFormData(tile);
  }

  protected submitShiftRequest(): void {
    const { date, reason } = this.form.getRawValue();
    if (this.form.invalid || !date) return;
    const body: ShiftRequestBody = {
      EmployeeId: this.id(),
      BusinessDate: toLocalIsoDate(date),
      TypeOfRequest: this.getRequestCode(),
      ShiftRequestDate: toUtcMidnight(new Date()),
      ReasonRequest: reason,
      State: RequestStatus.Pending,
      IsScheduledShifts: false,
      IsNew: !this.isEdit(),
    };
    (this.isEdit() ? this.onEdit : this.onSave).emit(body);
  }

  /** "$08001600" for a working period. */
  private getRequestCode(): string {
    const { requestType, timeFrom = '', timeTo = '' } = this.form.value; // without the times of other types
    return `${requestType}${timeFrom}${timeTo}`.replaceAll(':', '');
  }

  private setFormData({ businessDate, reason, workRequestType: code = '' }: CalendarTile): void {
    const [timeFrom, timeTo] = getRequestTimes(code);
    this.form.reset({
      date: readDay(businessDate),
      requestType: Object.values(WorkType).find((type) => type[0] === code[0]) ?? null,
      timeFrom,
      timeTo,
      reason: reason ?? '',
    });
    this.form.controls.date.disable(); // the service knows a request by its day alone
  }

  private offerTimes(type: WorkType | null): void {
    const { timeFrom, timeTo } = this.form.controls;
    const hasTime = !!type && type !== WorkType.work && type !== WorkType.dayOff;
    if (hasTime) timeFrom.enable();
    else timeFrom.disable();
    if (type === WorkType.workingPeriod) timeTo.enable();
    else timeTo.disable();
  }
}

/** A period ends on the day that it begins. */
function isValidEndTime({ value }: AbstractControl<{ timeFrom?: string; timeTo?: string }>) {
  const { timeFrom, timeTo } = value;
  return timeFrom && timeTo && timeFrom >= timeTo ? { endTime: true } : null;
}
