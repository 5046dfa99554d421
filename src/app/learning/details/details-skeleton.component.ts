import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SkeletonComponent } from '@app/ui/components';

/** Holds the place of an item and of what there is to do with it. */
@Component({
  selector: 'orvel-details-skeleton',
  imports: [SkeletonComponent],
  template: `
    <orvel-skeleton class="about" />
    <orvel-skeleton class="main" />
  `,
  styles: `
    :host {
      --orvel-tile-width: 100%;

      display: grid;
      gap: 24px;
    }

    .about {
      --orvel-tile-height: calc(100vw * 9 / 16);
      --orvel-tile-border-radius: 0;
    }

    .main {
      --orvel-tile-height: 240px;

      padding-inline: 24px;
    }

    @media (width >= 992px) {
      :host {
        grid-template-columns: clamp(256px, 25vw, 336px) minmax(0, 1fr);
        padding: 24px;
      }

      .about,
      .main {
        --orvel-tile-height: 400px;
        --orvel-tile-border-radius: var(--orvel-radius-card);

        padding: 0;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DetailsSkeletonComponent {}
