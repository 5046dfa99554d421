import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';

@Component({
  selector: 'orvel-progress-bar',
  imports: [I18nPipe],
  template: `
    <div
      class="track"
      role="progressbar"
      aria-valuemin="0"
      aria-valuemax="100"
      [class]="'bg--' + incompletedColor()"
      [attr.aria-label]="'common.progress' | i18n"
      [attr.aria-valuenow]="completedPercentage()"
    >
      <div class="fill" [class]="completedColorBackground()" [style.width.%]="completedPercentage()"></div>
      @if (pulseAnimation()) {
        <div class="dot" [style.left.%]="completedPercentage()"></div>
      }
    </div>
  `,
  styleUrl: './progress-bar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressBarComponent {
  readonly incompletedColor = input('base-100');
  readonly completedColor = input('brand');
  readonly completedPercentage = input(0);
  readonly pulseAnimation = input(false);
  readonly showDefaultThemeBackground = input(false);

  protected readonly completedColorBackground = computed(() =>
    this.showDefaultThemeBackground() ? 'default-theme-background' : `bg--${this.completedColor()}`,
  );
}
