import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TILE_CARDS } from '@app/tile-cards/tile-cards';
import { TILE_CARDS_LOADER, TileCardsService, getTileHeight } from '@app/tiles';
import {
  MasterTileComponent,
  TileNoDataComponent,
  TileViewAllComponent,
  TileWrapperComponent,
} from '@app/tiles/components';
import { CountdownComponent, FavouriteButtonComponent, SubtileTypeComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';
import { TILE_GROUPS, inHours } from '../tiles';

const CARDS = {
  ...TILE_CARDS,
  'kiv-staff-finished-shift': { component: MasterTileComponent },
};

@Component({
  selector: 'gallery-tiles',
  imports: [
    CountdownComponent,
    ExampleComponent,
    FavouriteButtonComponent,
    SubtileTypeComponent,
    TileNoDataComponent,
    TileViewAllComponent,
    TileWrapperComponent,
  ],
  providers: [TileCardsService, { provide: TILE_CARDS_LOADER, useValue: async () => CARDS }],
  template: `
    @for (group of groups; track group.name) {
      <gallery-example
        class="wide"
        [name]="group.name"
        [style.--orvel-tile-height]="getTileHeight(group.height)"
      >
        @for (tile of group.tiles; track $index) {
          <orvel-tile-wrapper
            [tile]="tile"
            [isLocked]="!!tile.isLocked"
            [showButtons]="!!group.showButtons"
          />
        }
      </gallery-example>
    }
    <gallery-example class="wide" name="Around the tiles">
      <orvel-tile-view-all seeAllUrl="/" />
      <orvel-tile-wrapper [allowNavigation]="false">
        <orvel-tile-no-data type="workbooks" />
      </orvel-tile-wrapper>
    </gallery-example>
    <gallery-example name="Bookmarks">
      <orvel-favourite-button />
      <orvel-favourite-button [isFav]="true" />
      <orvel-favourite-button [isFav]="true" [disabled]="true" />
    </gallery-example>
    <gallery-example name="Captions">
      <orvel-subtile-type title="Training session" icon="users-3" />
      <orvel-subtile-type title="Available job role" icon="user-card" titleColor="success" />
    </gallery-example>
    <gallery-example name="Countdowns">
      @for (endDate of endDates; track endDate) {
        <orvel-countdown [endDate]="endDate" />
      }
    </gallery-example>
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
  protected readonly endDates = [inHours(53.5), inHours(0.5)];
}
