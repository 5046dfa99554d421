import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A small card with a number. Its screen may restyle it through the variables below. */
@Component({
  selector: 'orvel-counter-icon',
  imports: [OrvelIconComponent],
  template: `
    <div class="icon"><orvel-icon [icon]="icon()" /></div>
    <div class="text">
      <p class="count">{{ count() }}</p>
      <p class="label">{{ label() }}</p>
    </div>
  `,
  styleUrl: './counter-icon.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CounterIconComponent {
  readonly icon = input('info');
  readonly count = input(0);
  readonly label = input('');
}
