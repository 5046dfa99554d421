import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelActionButtonComponent } from '@app/ui/components';

/** How far a list is scrolled when the way up is offered. */
export const SCROLL_TOP_DISTANCE = 150;

/** The way back to the top of a long list. */
@Component({
  selector: 'orvel-scroll-top-button',
  imports: [I18nPipe, OrvelActionButtonComponent],
  template: `
    <orvel-action-button
      mode="dark"
      icon="arrow-up"
      size="l"
      [aria-label]="'common.scroll-to-top' | i18n"
      (onClick)="scrollTop.emit()"
    />
  `,
  styles: `
    :host {
      --distance: 20px;

      position: fixed;
      right: 20px;
      bottom: calc(var(--bar-height) + var(--orvel-safe-bottom) + var(--distance));
      z-index: var(--orvel-z-floating);
      display: flex;
      border-radius: 50%;
      background: var(--orvel-surface-color); /* the button lets through what lies behind it */
      box-shadow: var(--orvel-shadow-2);
      opacity: 0;
      visibility: hidden;
      transition:
        opacity var(--orvel-duration-step),
        visibility var(--orvel-duration-step),
        bottom var(--orvel-duration-panel);
    }

    :host(.show-button) {
      opacity: 1;
      visibility: visible;
    }

    @media (width >= 992px) {
      :host {
        --bar-height: var(--orvel-footer-height);
      }

      :host(.move-top) {
        --distance: 107px;
      }
    }

    @media (width < 992px) {
      :host {
        --bar-height: var(--orvel-mob-menu-height);
      }

      :host(.move-top) {
        --distance: 100px;
      }
    }
  `,
  host: { '[class.show-button]': 'showButton()', '[class.move-top]': 'moveTop()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScrollTopButtonComponent {
  readonly showButton = input(false);
  /** Makes room for the button that lies in this corner. */
  readonly moveTop = input(false);
  readonly scrollTop = output();
}
