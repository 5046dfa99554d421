import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProgressBarComponent } from '@app/ui/components';
import { EvaluationBlock } from '../evaluations.models';
import { EvaluationResultComponent } from './evaluation-result.component';

/** How somebody did in one block of questions. */
@Component({
  selector: 'orvel-evaluation-block',
  imports: [EvaluationResultComponent, ProgressBarComponent],
  template: `
    <span>{{ block().title }}</span>
    <orvel-evaluation-result [result]="block().result" [percentage]="barPercentage()" />
    <orvel-progress-bar
      [completedColor]="block().result === 'pass' ? 'success' : 'error'"
      [completedPercentage]="barPercentage()"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--orvel-space-8) var(--orvel-space-12);
      align-items: start;
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
      overflow-wrap: anywhere;
    }

    orvel-progress-bar {
      grid-column: 1 / -1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationBlockComponent {
  readonly block = input.required<EvaluationBlock>();

  protected readonly barPercentage = computed(() => Math.min(100, Math.round(this.block().score ?? 0)));
}
