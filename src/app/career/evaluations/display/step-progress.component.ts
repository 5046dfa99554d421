import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';

/** The texts are translation keys. */
export interface Step {
  title: string;
  subtitle?: string;
}

/** Shows how far something has come. */
@Component({
  selector: 'orvel-step-progress',
  imports: [I18nPipe],
  template: `
    <ol [style.--count]="steps().length" [style.--percentage]="percentage()">
      @for (step of steps(); track $index) {
        @let isDone = complete() || $index < currentStep();
        @let isActive = !complete() && $index === currentStep();
        <li [class.done]="isDone" [class.active]="isActive" [attr.aria-current]="isActive ? 'step' : null">
          <span class="number">{{ $index + 1 }}</span>
          <b>{{ step.title | i18n }}</b>
          @if (step.subtitle; as subtitle) {
            <span>{{ subtitle | i18n }}</span>
          }
        </li>
      }
    </ol>
  `,
  styleUrl: './step-progress.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepProgressComponent {
  readonly steps = input<readonly Step[]>([]);
  readonly currentStep = input(0);
  readonly complete = input(false);

  /** How much of the line between the first and the last step has been covered. */
  protected readonly percentage = computed(() => {
    const distance = this.steps().length - 1;
    return distance > 0 ? `${(this.currentStep() / distance) * 100}%` : '0%';
  });
}
