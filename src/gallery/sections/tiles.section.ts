import { ChangeDetectionStrategy, Component, computed, signal } from '@angular/core';
import { TILE_CARDS_LOADER, TileCardsService, getTileHeight } from '@app/tiles';
import {
  MasterTileComponent,
  MasterTileLayoutComponent,
  TileWrapperComponent,
  masterTileTemplate,
} from '@app/tiles/components';
import { ExampleComponent } from '../example.component';
import { TILE_GROUPS } from '../tiles';

@Component({
  selector: 'gallery-card',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class CardComponent extends MasterTileComponent {
  override readonly isDefaultTheme = signal(true);
  override readonly isChallengeAvailable = computed(() => !this.tile().challengeStartDate);
  override readonly showChallengeCountdown = this.isChallengeAvailable;
  override readonly challengeCountdown = signal(5);
  override readonly challengeAvailableCountdown = signal(3);
  override readonly challengeTileStatusText = computed(() =>
    this.tile().score ? 'Play again' : 'Unavailable',
  );

  override async goToDetails(): Promise<void> {
    // There are no pages behind the gallery.
  }
}

@Component({
  selector: 'gallery-favourite-card',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class FavouriteCardComponent extends CardComponent {
  override readonly favouriteTile = true;
}

const KINDS = [...new Set(TILE_GROUPS.flatMap(({ tiles }) => tiles.map(({ type }) => type!)))];
const FAVOURITES = ['optional-learning', 'bitesize-resource', 'module', 'collection', 'noticeboard', 'news'];
const CARDS = Object.fromEntries(
  KINDS.map((type) => [
    type,
    { component: FAVOURITES.includes(type) ? FavouriteCardComponent : CardComponent },
  ]),
);

@Component({
  selector: 'gallery-tiles',
  imports: [ExampleComponent, TileWrapperComponent],
  providers: [TileCardsService, { provide: TILE_CARDS_LOADER, useValue: async () => CARDS }],
  template: `
    @for (group of groups; track group.name) {
      <gallery-example
        class="wide"
        [name]="group.name"
        [style.--orvel-tile-height]="getTileHeight(group.height)"
      >
        @for (tile of group.tiles; track $index) {
          <orvel-tile-wrapper [tile]="tile" [isLocked]="!!tile.isLocked" />
        }
      </gallery-example>
    }
  `,
  styles: `
    orvel-tile-wrapper {
      margin: 0 12px 12px 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TilesSection {
  protected readonly groups = TILE_GROUPS;
  protected readonly getTileHeight = getTileHeight;
}
