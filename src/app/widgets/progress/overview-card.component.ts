/*
 * Draws a card with a curved progress bar, an icon for passed or failed, and the optional titles
 * and period. Two computed values feed the template: whether the result is a pass, which picks
 * colour, icon and its label together, and the percentage prepared for the bar. The two are
 * independent, so a high percentage doesn't make a pass.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { OrvelIconComponent, PillComponent } from '@app/ui/components';
import { ProgressBarCurvedComponent } from './progress-bar-curved.component';

/** The result of an evaluation. A sign says what the colour says. */
@Component({
  selector: 'orvel-overview-card',
  imports: [I18nPipe, OrvelDatePipe, OrvelIconComponent, PillComponent, ProgressBarCurvedComponent],
  template: `
    @if (title()) {
      <h3>{{ title() }}</h3>
    }
    @if (subtitle()) {
      <p>{{ subtitle() }}</p>
    }
    <div class="result" [class]="hasPassed() ? 'c--success' : 'c--error'">
      <orvel-progress-bar-curved
        [completedPercentage]="percentage()"
        [completedColor]="hasPassed() ? 'success' : 'error'"
      />
      <orvel-icon
        [icon]="hasPassed() ? 'check' : 'close'"
        [iconTitle]="(hasPassed() ? 'common.pass' : 'common.fail') | i18n"
      />
    </div>
    @if (startDate() && endDate()) {
      <orvel-pill>
        {{ startDate() | orvelDate: 'evaluationPeriod' }} - {{ endDate() | orvelDate: 'evaluationPeriod' }}
      </orvel-pill>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      grid-template-rows: 1fr; /* titles beside each other may need one line or two */
      gap: var(--orvel-space-12);
      justify-items: center;
      width: var(--overview-card-width, auto);
      padding: var(--orvel-space-16);
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
      text-align: center;
    }

    h3 {
      align-self: center;
      max-width: 100%;
      overflow-wrap: anywhere;
    }

    orvel-pill {
      height: auto;
      min-height: 2.7rem;
      white-space: normal;
    }

    .result {
      position: relative;
      width: 17rem;
      max-width: 100%;
    }

    orvel-progress-bar-curved {
      max-width: none;
    }

    orvel-icon {
      --orvel-icon-font-size: min(2rem, 20px); /* above the number also where letters are large */

      position: absolute;
      inset: 28% auto auto 50%;
      translate: -50%;
    }
  `,
  host: { '[attr.title]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OverviewCardComponent {
  readonly completedPercentage = input<number | null>();
  /**
   * A title written as a plain attribute would also stay on the element and show as a tooltip. The
   * host binding to null takes it off.
   */
  readonly title = input<string>();
  readonly subtitle = input<string>();
  readonly result = input<string>();
  /**
   * The period shows only when both dates are there. With one of them the card leaves it out
   * altogether.
   */
  readonly startDate = input<Date | null>();
  readonly endDate = input<Date | null>();

  /**
   * Only the exact text `pass` counts. Any other value, and also a missing one, shows the card as
   * failed, so a result should be known before the card is drawn.
   */
  protected readonly hasPassed = computed(() => this.result() === 'pass');
  /**
   * Null and undefined count as 0. The value is rounded first and then capped: 72.5 gives 73, 99.6
   * gives 100, and 104.2 becomes 104 and then 100.
   */
  protected readonly percentage = computed(() => Math.min(100, Math.round(this.completedPercentage() ?? 0)));
}
