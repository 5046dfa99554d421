import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ProgressBarComponent } from '@app/ui/components';

/** How much of a list is done, as a bar and in numbers. Screens arrange it through the variables below. */
@Component({
  selector: 'orvel-progress-section',
  imports: [I18nPipe, ProgressBarComponent],
  template: `
    <orvel-progress-bar
      [completedPercentage]="percentage()"
      [incompletedColor]="incompleteColor()"
      [showDefaultThemeBackground]="showDefaultThemeBackground()"
    />
    <p>
      {{ 'common.percent-complete' | i18n: { percentage: percentage() } }} ({{ completedItems() }}/{{
        totalItems()
      }})
    </p>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: var(--progress-flex-direction, row);
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }

    orvel-progress-bar {
      box-sizing: content-box;
      width: var(--progress-bar-width, 153px);
      margin-block: auto;
      padding-right: var(--progress-bar-right-padding, 16px);
    }

    p {
      margin-top: var(--progress-label-top-marging, 0);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressSectionComponent {
  readonly totalItems = input(0);
  readonly completedItems = input(0);
  readonly incompleteColor = input('white');
  readonly showDefaultThemeBackground = input(false);

  protected readonly percentage = computed(() => {
    const [total, completed] = [this.totalItems(), this.completedItems()];
    if (!total) return 0;
    // Rounded up, but nothing is complete before the last item is.
    return completed < total ? Math.min(99, Math.ceil((100 * completed) / total)) : 100;
  });
}
