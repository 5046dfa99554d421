import { ChangeDetectionStrategy, Component, ViewEncapsulation, afterNextRender } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { loadIconSet } from '@app/ui';

/** Brings the global styles along: a stylesheet of its own would hold up the page shell's first paint. */
@Component({
  selector: 'orvel-root',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [RouterOutlet],
  styleUrl: '../../styles/styles.scss',
  template: `<router-outlet />`,
})
export class RootComponent {
  constructor() {
    afterNextRender(loadIconSet);
  }
}
