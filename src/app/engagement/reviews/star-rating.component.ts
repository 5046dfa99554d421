import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** How many stars a guest has given, on the edge of the guest's picture. */
@Component({
  selector: 'orvel-star-rating',
  imports: [OrvelIconComponent],
  template: `<orvel-icon icon="star-fill" />{{ stars() }}`,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 2px;
      padding: 0 6px;
      border-radius: 10px;
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-2);
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-body-extra-small);
      font-weight: 600;
      line-height: 1.8rem;
    }

    orvel-icon {
      --orvel-icon-color: var(--orvel-color-warning);
      --orvel-icon-font-size: 1.2rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StarRatingComponent {
  readonly stars = input(0);
}
