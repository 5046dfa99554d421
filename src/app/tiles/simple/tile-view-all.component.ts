/*
 * Draws a single link whose height follows the row: the host binding turns the key in
 * `elementsHeight` into the style property `--orvel-tile-height`, while `seeAllUrl` goes straight
 * to the router link.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { TileHeightKey, getTileHeight } from '../model/tile-height';

/** The end of a row of tiles: the way to the full list. */
@Component({
  selector: 'orvel-tile-view-all',
  imports: [I18nPipe, OrvelIconComponent, RouterLink],
  template: `
    <a class="on-brand" [routerLink]="seeAllUrl()">
      <span class="text">
        {{ 'common.see-all' | i18n }}
        <orvel-icon type="filled" icon="chevron-right" />
      </span>
    </a>
  `,
  styleUrl: './tile-view-all.component.scss',
  host: { '[style.--orvel-tile-height]': 'getTileHeight(elementsHeight())' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileViewAllComponent {
  readonly seeAllUrl = input<string>();
  readonly elementsHeight = input<TileHeightKey>();

  /**
   * The host binding can call only members of the instance, so the imported function is made one.
   */
  protected readonly getTileHeight = getTileHeight;
}
