import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** One action of the menu: its caption, and the button that the screen puts inside. */
@Component({
  selector: 'orvel-fab-button-menu-item',
  template: `
    @if (label()) {
      <span aria-hidden="true">{{ label() }}</span>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      max-width: calc(100vw - 2 * var(--orvel-space-16));
      cursor: pointer;
    }

    :host([inert]) {
      opacity: 0.6;
    }

    span {
      padding: 0.6rem 1.2rem;
      border-radius: var(--pill-radius);
      background: var(--orvel-color-base-strong);
      color: var(--orvel-color-white);
      font: var(--orvel-text-label);
      overflow-wrap: anywhere;
    }
  `,
  host: { '[attr.inert]': "disabled() ? '' : null" },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FabButtonMenuItemComponent {
  readonly label = input<string>();
  readonly disabled = input(false);
}
