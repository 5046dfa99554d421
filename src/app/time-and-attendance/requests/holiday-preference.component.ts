import { ChangeDetectionStrategy, Component, OnInit, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import {
  I18nPipe,
  UnsentTextsService,
  addDays,
  endOfDay,
  readDay,
  startOfDay,
  toUtcMidnight,
} from '@app/core';
import { CalendarInputComponent, DrawerFormComponent, OrvelIconComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { InfoPanelComponent } from '@app/widgets/components';
import { CalendarTile } from '../calendar/calendar-tile';

const DAY_MS = 86_400_000;

/** The holidays that somebody has chosen, from the start of the first day to the end of the last one. */
export interface HolidayPreferenceDraft {
  id: number | null;
  activePeriodId: number | null;
  startDate: Date;
  endDate: Date;
  daysOfDifference: number;
}

/** From when to when the employee would like to have holidays. */
@Component({
  selector: 'orvel-holiday-preference',
  imports: [
    CalendarInputComponent,
    DrawerFormComponent,
    I18nPipe,
    InfoPanelComponent,
    OrvelIconComponent,
    PluralizePipe,
    ReactiveFormsModule,
  ],
  templateUrl: './holiday-preference.component.html',
  styleUrls: ['./request-fields.scss', './holiday-preference.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HolidayPreferenceComponent implements OnInit {
  /** How many days there are to ask for. Without a balance only the service knows. */
  readonly totalDays = input<number>();
  readonly endPeriodDate = input<Date>();
  readonly tile = input<CalendarTile>();
  readonly isEdit = input(false);
  readonly isSaving = input(false);
  readonly onSave = output<HolidayPreferenceDraft>();
  readonly onEdit = output<HolidayPreferenceDraft>();

  protected readonly tomorrow = addDays(startOfDay(new Date()), 1);
  protected readonly form = inject(NonNullableFormBuilder).group({
    startDate: [null as Date | null, Validators.required],
    endDate: [null as Date | null, Validators.required],
  });
  protected readonly dates = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  private readonly daysOfDifference = computed(() => {
    const { startDate, endDate } = this.dates();
    return startDate && endDate ? getDaysOfDifference(startDate, endDate) : 0;
  });
  protected readonly holidayOutOfRange = computed(
    () => this.daysOfDifference() > (this.totalDays() ?? Infinity),
  );

  constructor() {
    inject(UnsentTextsService).watch(() => this.form.dirty && !this.isSaving());
  }

  ngOnInit(): void {
    const tile = this.tile();
    if (!tile || !this.isEdit()) return;
    this.form.setValue({
      startDate: readDay(tile.businessDate),
      endDate: tile.dueDate ? startOfDay(tile.dueDate) : null,
    });
  }

  protected save(): void {
    const { startDate, endDate } = this.form.getRawValue();
    if (!startDate || !endDate || this.holidayOutOfRange()) return;
    const preference = this.tile()?.preferencesData;
    const draft = {
      id: (this.isEdit() && preference?.id) || null,
      activePeriodId: preference?.activePeriodId ?? null,
      startDate: startOfDay(startDate),
      endDate: endOfDay(endDate),
      daysOfDifference: this.daysOfDifference(),
    };
    (this.isEdit() ? this.onEdit : this.onSave).emit(draft);
  }
}

/** Both days count. */
const getDaysOfDifference = (start: Date, end: Date): number =>
  Math.abs(toUtcMidnight(end).getTime() - toUtcMidnight(start).getTime()) / DAY_MS + 1;
