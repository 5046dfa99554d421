import { ChangeDetectionStrategy, Component, input } from '@angular/core';

@Component({
  selector: 'orvel-spinner',
  template: `
    @if (mode() === 'dots') {
      <i class="dot"></i>
      <i class="dot"></i>
      <i class="dot"></i>
    } @else {
      <i class="ring"></i>
    }
  `,
  styleUrl: './orvel-spinner.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrvelSpinnerComponent {
  readonly mode = input('dots');
}
