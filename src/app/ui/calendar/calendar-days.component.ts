import { hasModifierKey } from '@angular/cdk/keycodes';
import { DatePipe, formatDate } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import {
  I18nService,
  PresentDayService,
  addDays,
  addMonths,
  daysOfMonth,
  isAfter,
  isBefore,
  isInWeekOf,
  isSameDateString,
  isSameDay,
  isSameMonth,
  sameDayOfMonth,
  weekDays,
} from '@app/core';
import { SwipeDirection, SwipeDirective } from '../swipe/swipe.directive';

const WEEK_STEP = 7;
const MONTH_STEP = 1;

interface View {
  isWeek: boolean;
  position: number;
}

type Day = ReturnType<CalendarDaysComponent['days']>[number];

/** The days of a month, or of one week. */
@Component({
  selector: 'orvel-calendar-days',
  imports: [DatePipe, SwipeDirective],
  templateUrl: './calendar-days.component.html',
  styleUrl: './calendar-days.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CalendarDaysComponent {
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly month = input.required<Date>();
  readonly selectedDate = input.required<Date | null>();
  readonly min = input<Date | null>();
  readonly max = input<Date | null>();
  /** The day that the Tab key leads to. */
  readonly activeDate = input.required<Date>();
  readonly mobileMode = input(false);
  readonly showOneWeek = input(false);
  readonly events = input<Date[]>([]);
  readonly selectedDateChange = output<Date>();
  readonly activeDateChange = output<Date>();
  readonly slideAnimationFinished = output();

  protected readonly language = inject(I18nService).getCurrentCulture();
  private readonly today = inject(PresentDayService).today;
  private readonly currentDate = signal(this.today());
  private readonly slideTo = signal(0);
  protected readonly loading = signal(true);

  /** The navigation date; where it lies outside the month in the caption, a day of that month. */
  private readonly shownDate = computed(() =>
    [this.currentDate(), this.selectedDate(), this.month()].find(
      (date) => date && weekDays(date).some((day) => isSameMonth(day, this.month())),
    )!,
  );
  private readonly daysOfMonth = computed(() => daysOfMonth(this.month()));
  private readonly daysOfWeek = computed(() => weekDays(this.shownDate()));
  protected readonly firstDayOfMonth = computed(() => formatDate(this.month(), 'EEEE', 'en').toLowerCase());

  /** A new one for each slide and each change between month and week, so that the old days leave while others come. */
  protected readonly view = linkedSignal<View, View & { direction: number }>({
    source: () => ({ isWeek: this.showOneWeek(), position: this.slideTo() }),
    computation: (view, previous) => ({
      ...view,
      direction: Math.sign(view.position - (previous?.source.position ?? 0)),
    }),
  });

  private readonly eventDays = computed(() => new Set(this.events().map((event) => event.toDateString())));
  protected readonly days = computed(() => {
    const [min, max] = [this.min(), this.max()];
    return (this.showOneWeek() ? this.daysOfWeek() : this.daysOfMonth()).map((date) => ({
      date,
      isSelected: isSameDateString(date, this.selectedDate()),
      isDisabled: (!!min && isBefore(date, min)) || (!!max && isAfter(date, max)),
      isToday: isSameDay(date, this.today()),
      isBefore: isBefore(date, this.today()),
      isCurrent: isSameDay(date, this.currentDate()),
      hasEvent: this.eventDays().has(date.toDateString()),
    }));
  });
  protected readonly tabStop = computed(
    () => this.days().find(({ date }) => isSameDay(date, this.activeDate())) ?? this.days()[0],
  );

  constructor() {
    // The last phase: the days that are there from the start must have asked for their animation before.
    afterNextRender({
      read: () => {
        this.loading.set(false);
        this.slideAnimationFinished.emit();
      },
    });
  }

  protected animationOf({ isWeek }: View): string {
    if (this.view().direction) return 'slideLeftRightMonthCalendarAnimation';
    return isWeek ? 'fadeWeekCalendarAnimation' : 'slideUpDownMonthCalendarAnimation';
  }

  protected pick({ date, isSelected, isDisabled }: Day): void {
    if (!isSelected && !isDisabled) this.selectedDateChange.emit(date);
  }

  protected slide(direction: SwipeDirection): void {
    const step = (this.showOneWeek() ? WEEK_STEP : MONTH_STEP) * (direction === 'left' ? 1 : -1);
    this.slideTo.update((position) => position + step);
    this.navigate(this.showOneWeek() ? addDays(this.shownDate(), step) : addMonths(this.month(), step));
  }

  protected pressKey(event: KeyboardEvent, day: Day): void {
    const { date } = day;
    const week = this.days().filter((other) => isInWeekOf(other.date, date));
    const targets: Record<string, Date> = {
      ArrowLeft: addDays(date, -1),
      ArrowRight: addDays(date, 1),
      ArrowUp: addDays(date, -WEEK_STEP),
      ArrowDown: addDays(date, WEEK_STEP),
      Home: week[0].date,
      End: week[week.length - 1].date,
      PageUp: sameDayOfMonth(date, addMonths(date, -1)),
      PageDown: sameDayOfMonth(date, addMonths(date, 1)),
    };
    if (hasModifierKey(event)) return;
    if (event.key in targets) this.moveFocus(targets[event.key]);
    else if (['Enter', ' '].includes(event.key)) this.pick(day);
    else return;
    event.preventDefault();
  }

  private moveFocus(date: Date): void {
    if (this.days().some((day) => isSameDay(day.date, date))) this.activeDateChange.emit(date);
    else this.navigate(date);
    afterNextRender(() => this.host.querySelector<HTMLElement>('[tabindex="0"]')?.focus(), {
      injector: this.injector,
    });
  }

  private navigate(date: Date): void {
    this.currentDate.set(date);
    this.activeDateChange.emit(date);
  }
}
