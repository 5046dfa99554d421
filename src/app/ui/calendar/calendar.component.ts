import {
  ChangeDetectionStrategy,
  Component,
  Injector,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
} from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import {
  I18nPipe,
  PresentDayService,
  isBefore,
  isInWeekOf,
  isSameMonth,
  isValidDate,
  sameDayOfMonth,
  startOfDay,
  startOfMonth,
} from '@app/core';
import { SwipeDirective } from '../swipe/swipe.directive';
import { CALENDAR_DATE_SERVICE_TOKEN } from './calendar-date-service.token';
import { CalendarDaysComponent } from './calendar-days.component';
import { DaysOfWeekComponent } from './days-of-week.component';
import { MonthHeaderComponent } from './month-header.component';

/** A month to pick a day from. On phones it folds into one week. */
@Component({
  selector: 'orvel-calendar',
  imports: [CalendarDaysComponent, DaysOfWeekComponent, I18nPipe, MonthHeaderComponent, SwipeDirective],
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CalendarComponent implements ControlValueAccessor {
  private readonly injector = inject(Injector);
  private readonly today = inject(PresentDayService).today;

  readonly value = input<Date | null>();
  readonly min = input<Date | null>();
  readonly max = input<Date | null>();
  readonly events = input<Date[]>([]);
  readonly mobileMode = input(false);
  readonly showOneWeek = input(false);
  readonly propagateSelectedDate = input(false);
  readonly firstDayOfWeek = input('Monday');
  readonly valueChange = output<Date>();
  readonly swiped = output();
  /** Another week is shown than before, by a swipe or by keyboard. */
  readonly weekChange = output<Date>();

  protected readonly selectedDate = linkedSignal(() => dayOf(this.value()));
  protected readonly isWeek = linkedSignal(this.showOneWeek);
  protected readonly activeDate = linkedSignal(
    () => this.selectedDate() ?? untracked(() => this.findStart()),
  );
  /** Its inputs only say where it starts. */
  protected readonly activeMonth = linkedSignal(() =>
    untracked(() => startOfMonth(this.selectedDate() ?? this.findStart())),
  );
  protected readonly disabled = signal(false);
  private reportChange: (day: Date) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  protected pick(day: Date): void {
    if (this.disabled()) return;
    this.selectedDate.set(day);
    this.activeMonth.set(startOfMonth(day));
    this.valueChange.emit(day);
    // Asked for only here: most calendars are without the service.
    if (this.propagateSelectedDate()) this.injector.get(CALENDAR_DATE_SERVICE_TOKEN).setSelectedDate(day);
    this.reportChange(day);
    this.reportTouch();
  }

  /** A day that can be chosen. */
  private findStart(): Date {
    const [max, today] = [this.max(), this.today()];
    return this.min() ?? (max && isBefore(max, today) ? max : today);
  }

  protected showMonth(month: Date): void {
    this.activeMonth.set(month);
    this.activeDate.update((date) => sameDayOfMonth(date, month));
  }

  protected follow(date: Date): void {
    if (this.isWeek() && !isInWeekOf(date, this.activeDate())) this.weekChange.emit(date);
    this.activeDate.set(date);
    if (!isSameMonth(date, this.activeMonth())) this.activeMonth.set(startOfMonth(date));
  }

  writeValue(value: unknown): void {
    const day = dayOf(value);
    this.selectedDate.set(day);
    if (day) this.activeMonth.set(startOfMonth(day));
  }
  registerOnChange(reportChange: (day: Date) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }
}

const dayOf = (value: unknown): Date | null => (isValidDate(value) ? startOfDay(value) : null);
