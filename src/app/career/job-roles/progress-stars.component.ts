import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A score from 0 to 100 in stars. */
@Component({
  selector: 'orvel-progress-stars',
  imports: [OrvelIconComponent],
  template: `
    @for (isFilled of stars(); track $index) {
      <orvel-icon [icon]="isFilled ? 'star-fill' : 'star'" />
    }
  `,
  styles: `
    :host {
      --gap: var(--orvel-space-4);
      --orvel-icon-font-size: min(5rem, 100cqi / var(--count) - var(--gap));

      container-type: inline-size;
      display: flex;
      justify-content: center;
      gap: var(--gap);
      color: var(--orvel-color-warning);
    }
  `,
  host: {
    role: 'img',
    '[style.--count]': 'max()',
    '[attr.aria-label]': "getNormalisedTotal() + '/' + max()",
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressStarsComponent {
  readonly total = input(0);
  readonly max = input(5);

  protected readonly getNormalisedTotal = computed(() => Math.round((this.total() * this.max()) / 100));
  protected readonly stars = computed(() =>
    Array.from({ length: this.max() }, (_, position) => position < this.getNormalisedTotal()),
  );
}
