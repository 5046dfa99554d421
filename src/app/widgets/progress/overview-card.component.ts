import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OrvelDatePipe } from '@app/core';
import { PillComponent } from '@app/ui/components';
import { ProgressBarCurvedComponent } from './progress-bar-curved.component';

/** The result of an evaluation. */
@Component({
  selector: 'orvel-overview-card',
  imports: [OrvelDatePipe, PillComponent, ProgressBarCurvedComponent],
  template: `
    @if (title()) {
      <h3>{{ title() }}</h3>
    }
    @if (subtitle()) {
      <p>{{ subtitle() }}</p>
    }
    <orvel-progress-bar-curved
      [completedPercentage]="percentage()"
      [completedColor]="result() === 'pass' ? 'success' : 'error'"
    />
    @if (startDate() && endDate()) {
      <orvel-pill>
        {{ startDate() | orvelDate: 'evaluationPeriod' }} - {{ endDate() | orvelDate: 'evaluationPeriod' }}
      </orvel-pill>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-8);
      justify-items: center;
      padding: var(--orvel-space-16);
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
      text-align: center;
    }

    orvel-progress-bar-curved {
      width: 100%;
    }
  `,
  host: { '[attr.title]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OverviewCardComponent {
  readonly completedPercentage = input<number | null>();
  readonly title = input<string>();
  readonly subtitle = input<string>();
  readonly result = input<string>();
  readonly startDate = input<Date | null>();
  readonly endDate = input<Date | null>();

  protected readonly percentage = computed(() => Math.min(100, Math.round(this.completedPercentage() ?? 0)));
}
