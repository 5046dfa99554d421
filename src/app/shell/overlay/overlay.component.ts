import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { OrvelSpinnerComponent } from '@app/ui/components';

/** Covers everything while another operator is being set up. */
@Component({
  selector: 'orvel-overlay',
  imports: [I18nPipe, OrvelSpinnerComponent],
  template: `
    @if (show()) {
      <div class="overlay" role="status" data-testid="overlay">
        <h2>{{ 'menu.user-profile.applying-configuration' | i18n }}</h2>
        <orvel-spinner />
      </div>
    }
  `,
  styles: `
    .overlay {
      position: fixed;
      inset: 0;
      z-index: var(--orvel-z-backdrop);
      display: grid;
      place-content: center;
      justify-items: center;
      gap: var(--orvel-space-24);
      padding: var(--orvel-space-24);
      background:
        linear-gradient(rgb(0 0 0 / 0.5) 0 0),
        url('/assets/images/login/background-desktop.jpg') center / cover;
      text-align: center;

      --orvel-spinner-color: var(--orvel-color-white);
    }

    h2 {
      color: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OverlayComponent {
  readonly show = input(false);

  constructor() {
    onStepBack(() => undefined, this.show);
  }
}
