import { TileCards } from '@app/tiles';
import { MasterTileComponent } from '@app/tiles/components';

/** The card for every kind of item. All of this file is one piece that the first tile of the app fetches. */
export const TILE_CARDS: TileCards = {
  module: { component: MasterTileComponent, inputs: ['navigationOption', 'collectionTitle'] },
};
