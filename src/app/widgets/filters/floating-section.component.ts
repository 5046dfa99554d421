import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { AnimationDirective, OrvelIconButtonComponent } from '@app/ui/components';

/** A panel over the whole screen for the filters of a list. */
@Component({
  selector: 'orvel-floating-section',
  imports: [AnimationDirective, CdkTrapFocus, I18nPipe, OrvelIconButtonComponent],
  template: `
    @if (isShown()) {
      <div
        class="panel"
        role="dialog"
        aria-modal="true"
        orvelAnimation="dropDownFilterMenu"
        cdkTrapFocus
        cdkTrapFocusAutoCapture
        [attr.aria-label]="'tiles.filter.title' | i18n"
        (keydown.escape)="close()"
      >
        @if (displayCloseButton()) {
          <orvel-icon-button icon="close" size="s" [aria-label]="'common.close' | i18n" (onClick)="close()" />
        }
        <ng-content />
      </div>
    }
  `,
  styles: `
    .panel {
      position: fixed;
      inset: 0;
      z-index: calc(var(--orvel-z-menu) + 1); /* above the bottom bar */
      padding-top: max(20px, var(--orvel-safe-top));
      overflow: hidden auto;
      overscroll-behavior: contain;
      scrollbar-width: none;
      background: var(--orvel-hamburguer-menu-background);
      color: var(--orvel-hamburguer-menu-color);
    }

    orvel-icon-button {
      --orvel-icon-button-color: currentColor;

      position: absolute;
      right: 0.6rem;
      z-index: 1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FloatingSectionComponent {
  readonly display = input(false);
  readonly displayCloseButton = input(true);
  readonly setDisplay = output<boolean>();

  protected readonly isShown = linkedSignal(this.display);

  constructor() {
    onStepBack(() => this.close(), this.isShown);
  }

  protected close(): void {
    this.isShown.set(false);
    this.setDisplay.emit(false);
  }
}
