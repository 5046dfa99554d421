import { InjectionToken, Type } from '@angular/core';

/** What a wrapper hands on to a card that asks for it. */
export type TileCardInput =
  'navigationOption' | 'collectionTitle' | 'showButtons' | 'allowNavigation' | 'forcedNavigation';

/** How one kind of item is drawn. */
export interface TileCard {
  component: Type<unknown>;
  /** The input that takes the tile. */
  tileInput?: 'tile' | 'previewItem';
  inputs?: readonly TileCardInput[];
  /** The browser shows the title while the pointer rests on the tile. */
  hasHint?: boolean;
  /** A tap beside its buttons does nothing. */
  hasOnlyButtons?: boolean;
  /** A tap leads to no other page, so it works also where navigation isn't allowed. */
  staysOnPage?: boolean;
}

/** By `type`, or by `feedItemType` for what has no type. Bookings of training sessions have an entry of their own. */
export type TileCards = Readonly<Record<string, TileCard | undefined>>;

/** Fetches the cards of all kinds at once. They know every area of the app, so the app provides them from above. */
export const TILE_CARDS_LOADER = new InjectionToken<() => Promise<TileCards>>('TILE_CARDS_LOADER');
