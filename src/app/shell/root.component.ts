import { ChangeDetectionStrategy, Component, afterNextRender } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { loadIconSet } from '@app/ui';

@Component({
  selector: 'orvel-root',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterOutlet],
  template: `<router-outlet />`,
})
export class RootComponent {
  constructor() {
    afterNextRender(loadIconSet);
  }
}
