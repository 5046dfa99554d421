import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Moves like the level of a sound. */
@Component({
  selector: 'qzv-ai-loading-bars',
  template: `
    @for (animation of animations; track $index) {
      <i [class]="animation"></i>
    }
  `,
  styleUrl: './loading-bars.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoadingBarsComponent {
  protected readonly animations = [2, 8, 1, 5, 6, 1, 0, 7, 5, 0].map((digit) => `stretch${digit}`);
}
