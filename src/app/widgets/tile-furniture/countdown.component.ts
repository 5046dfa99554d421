import { ChangeDetectionStrategy, Component, effect, input, signal } from '@angular/core';
import { I18nPipe, compareDates, isValidDate, readDate } from '@app/core';
import { PluralizePipe } from '../text/pluralize.pipe';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;
const REFRESH_MS = 5000;

/** The days, hours and minutes left until a date, or until the next of several shifts. */
@Component({
  selector: 'orvel-countdown',
  imports: [I18nPipe, PluralizePipe],
  templateUrl: './countdown.component.html',
  styleUrl: './countdown.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CountdownComponent {
  readonly endDate = input<Date | string | null>();
  /** Count only without an end date. */
  readonly shifts = input<readonly { startDate: string }[]>();

  /** Null until there has been something to wait for. */
  protected readonly duration = signal<{ days: number; hours: number; minutes: number } | null>(null);
  private timer?: ReturnType<typeof setInterval>;

  constructor() {
    effect((onCleanup) => {
      const targetDate = this.getTargetDate();
      if (targetDate) this.buildTimer(targetDate);
      onCleanup(() => clearInterval(this.timer));
    });
  }

  private getTargetDate(): Date | null | undefined {
    const endDate = this.endDate();
    if (endDate) return [typeof endDate === 'string' ? readDate(endDate) : endDate].find(isValidDate);
    const starts = this.shifts()?.map(({ startDate }) => readDate(startDate)) ?? [];
    return starts.filter((start) => start && start.getTime() > Date.now()).sort(compareDates)[0];
  }

  private buildTimer(targetDate: Date): void {
    this.timer = setInterval(() => this.calculateDuration(targetDate), REFRESH_MS);
    this.calculateDuration(targetDate);
  }

  private calculateDuration(targetDate: Date): void {
    const msLeft = Math.max(0, targetDate.getTime() - Date.now());
    if (!msLeft) clearInterval(this.timer);
    this.duration.set({
      days: Math.floor(msLeft / DAY_MS),
      hours: Math.floor((msLeft % DAY_MS) / HOUR_MS),
      minutes: Math.floor((msLeft % HOUR_MS) / MINUTE_MS),
    });
  }
}
