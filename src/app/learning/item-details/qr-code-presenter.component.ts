/*
 * Lays a header, a QR code and a line of explanation over the details. The code component is
 * loaded as soon as it is to be rendered, with a spinner meanwhile and a try-again notice if
 * loading fails. Focus moves in on opening and stays trapped, so the keyboard does not reach what
 * lies beneath. The presenter does not remove itself: the back button only emits, and the parent
 * has to take it away.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelSpinnerComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { QrCodeComponent } from './qr-code.component';

/** Covers the details with a code that somebody else scans. */
@Component({
  selector: 'orvel-qr-code-presenter',
  imports: [
    CdkTrapFocus,
    I18nPipe,
    OrvelSpinnerComponent,
    QrCodeComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  template: `
    <div cdkTrapFocus cdkTrapFocusAutoCapture>
      <orvel-view-header
        type="drawer"
        [title]="title()"
        [showBackInDrawer]="true"
        [showCloseInDrawer]="false"
        [useEmitter]="true"
        (onBackEmitter)="closePresenter.emit()"
      />
      @if (url(); as url) {
        @defer (on immediate) {
          <orvel-qr-code [url]="url" [aria-label]="'qr-code-presenter.message' | i18n" />
        } @placeholder {
          <orvel-spinner />
        } @error {
          <orvel-try-again />
        }
      }
      <p>{{ 'qr-code-presenter.message' | i18n }}</p>
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 10; // above the bookmark
      background: var(--orvel-surface-color);
      overflow-y: auto;
    }

    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      justify-items: center;
      gap: var(--orvel-space-24);
      padding: 0 var(--orvel-space-16) var(--orvel-space-24);
    }

    orvel-view-header {
      justify-self: stretch;
      margin-inline: calc(-1 * var(--orvel-space-16));
    }

    p {
      max-width: 38ch;
      font: var(--orvel-text-reading);
      text-align: center;
      text-wrap: balance;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QrCodePresenterComponent {
  readonly url = input('');
  readonly title = input('');
  /**
   * Carries no value; it is emitted by the header's back button, as the close button is switched
   * off.
   */
  readonly closePresenter = output();
}
