import { Injectable, inject } from '@angular/core';
import { TILE_CARDS_LOADER, TileCards } from './tile-cards.token';

/** The cards of all kinds, fetched once for the whole app. */
@Injectable({ providedIn: 'root' })
export class TileCardsService {
  private readonly fetchCards = inject(TILE_CARDS_LOADER);
  private lastTurn?: Promise<unknown>;

  /** None until they have come. */
  cards?: TileCards;

  /**
   * Yields none when they can't be fetched. Those who wait get their turns one by one: drawn all at once, the tiles
   * would hold up the page.
   */
  async load(): Promise<TileCards | undefined> {
    this.lastTurn ??= this.fetchCards().then(
      (cards) => (this.cards = cards),
      () => undefined,
    );
    this.lastTurn = this.lastTurn.then(() => new Promise((resolve) => setTimeout(resolve)));
    await this.lastTurn;
    return this.cards;
  }
}
