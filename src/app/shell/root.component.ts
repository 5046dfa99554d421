import {
  ChangeDetectionStrategy,
  Component,
  Injector,
  ViewEncapsulation,
  afterNextRender,
  inject,
} from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { AuthService, InitializationService, isOnCallbackPage } from '@app/core';
import { loadIconSet } from '@app/ui';
import { ToastComponent } from '@app/widgets/components';
import { removePageLoader } from './page-loader';

/** Brings the global styles along: a stylesheet of its own would hold up the page shell's first paint. */
@Component({
  selector: 'orvel-root',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [RouterOutlet, ToastComponent],
  styleUrl: '../../styles/styles.scss',
  template: `
    <router-outlet (activate)="revealPage()" />
    <orvel-toast />
  `,
})
export class RootComponent {
  private readonly injector = inject(Injector);

  constructor() {
    // A new sign-in loads its operator's configuration itself; this is for one that the device has kept.
    if (inject(AuthService).hasToken && !isOnCallbackPage()) {
      void inject(InitializationService).reInitialisation();
    }
    afterNextRender(loadIconSet);
  }

  protected revealPage(): void {
    afterNextRender(removePageLoader, { injector: this.injector });
  }
}
