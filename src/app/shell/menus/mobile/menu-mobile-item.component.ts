import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A cell of the bottom bar. */
@Component({
  selector: 'orvel-menu-mobile-item',
  imports: [OrvelIconComponent],
  template: `
    <orvel-icon [icon]="icon()" />
    <span class="one-line">{{ name() }}</span>
  `,
  styles: `
    :host {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: 1px;
      height: 100%;
      font: var(--orvel-text-body-extra-small);
      font-size: clamp(12px, 3.6vw, 1.2rem); /* grows with the text size as far as there is room */
      font-weight: inherit;
      text-align: center;

      --orvel-icon-font-size: 28px;
    }

    orvel-icon {
      justify-content: center;
      width: 52px;
      height: 32px;
      border-radius: 16px;
      background: var(--orvel-menu-mobile-icon-background);
    }

    span {
      max-width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuMobileItemComponent {
  readonly name = input.required<string>();
  readonly icon = input.required<string>();
}
