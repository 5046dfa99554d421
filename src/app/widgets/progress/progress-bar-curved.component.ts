import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ProgressBarComponent } from '@app/ui/components';

/** Progress as a half circle. */
@Component({
  selector: 'orvel-progress-bar-curved',
  imports: [I18nPipe],
  template: `
    <svg
      viewBox="0 0 160 90"
      role="progressbar"
      aria-valuemin="0"
      aria-valuemax="100"
      [attr.aria-label]="'common.progress' | i18n"
      [attr.aria-valuenow]="completedPercentage()"
    >
      <path d="M10 80a70 70 0 0 1 140 0" [class]="'c--' + incompletedColor()" />
      @if (completedPercentage(); as percentage) {
        <path
          d="M10 80a70 70 0 0 1 140 0"
          pathLength="100"
          [attr.stroke-dasharray]="percentage + ' 100'"
          [class]="'c--' + completedColor()"
        />
      }
    </svg>
    @if (showPercentage()) {
      <p>
        {{ completedPercentage() }}
        <small>%</small>
      </p>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      max-width: 50%;
      margin-inline: auto;
    }

    svg {
      width: 100%;
      min-height: 100px;
      fill: none;
      stroke: currentColor;
      stroke-linecap: round;
      stroke-width: 8;
    }

    p {
      position: absolute;
      inset: 65% 0 auto;
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-figure);
      font-size: min(2.2rem, 32px); /* the arc grows no further */
      text-align: center;
      translate: 0 -50%;
    }

    small {
      margin-left: -0.2em;
      font-size: 1.4rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressBarCurvedComponent extends ProgressBarComponent {
  readonly showPercentage = input(true);
}
