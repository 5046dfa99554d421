import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';

/** Holds a tile's place until the tile arrives. */
@Component({
  selector: 'orvel-skeleton',
  imports: [I18nPipe],
  template: `
    @if (showLoadingTile()) {
      <div class="skeleton skeleton--with-message">
        <img
          src="/assets/images/shared/c-spinner.png"
          width="20"
          height="20"
          [alt]="'common.loading-animation' | i18n"
        />
        <p>{{ 'common.loading-content' | i18n }}</p>
      </div>
    } @else {
      <div class="skeleton skeleton--with-shimmer"></div>
    }
  `,
  styleUrl: './skeleton.component.scss',
  // An empty block is no item of the list that it may stand in.
  host: { 'aria-busy': 'true', '[attr.aria-hidden]': '!showLoadingTile() || null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SkeletonComponent {
  readonly showLoadingTile = input(false);
}
