import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Says whether something was passed. With a percentage the sign and the colour say it, for screen readers a word. */
@Component({
  selector: 'orvel-evaluation-result',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <orvel-icon [icon]="hasPassed() ? 'check' : 'close'" />
    <span [class.visually-hidden]="percentage() !== undefined">
      {{ (hasPassed() ? 'common.pass' : 'common.fail') | i18n }}
    </span>
    @if (percentage() !== undefined) {
      {{ percentage() }}%
    }
  `,
  styles: `
    :host {
      --orvel-icon-font-size: 1.2rem;

      display: inline-flex;
      flex: none;
      align-items: center;
      gap: var(--orvel-space-4);
      height: 2.2rem;
      padding-inline: 0.8rem 1rem;
      border-radius: var(--pill-radius);
      font: var(--orvel-text-label-extra-small);
      font-variant-numeric: tabular-nums;
    }
  `,
  host: {
    '[class]': "hasPassed() ? 'bg--success-100 c--success-400' : 'bg--error-100 c--error-400'",
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationResultComponent {
  /** "pass", or any other text for a failure. */
  readonly result = input<string>();
  readonly percentage = input<number>();

  protected readonly hasPassed = computed(() => this.result() === 'pass');
}
