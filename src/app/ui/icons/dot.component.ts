import { ChangeDetectionStrategy, Component, input } from '@angular/core';

@Component({
  selector: 'orvel-dot',
  template: '',
  styleUrl: './dot.component.scss',
  host: { '[class]': "'dot--' + size()", '[class.dot--bordered]': 'isBordered()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DotComponent {
  readonly size = input<'xs' | 's' | 'm' | 'l' | 'xl'>('s');
  readonly isBordered = input(false);
}
