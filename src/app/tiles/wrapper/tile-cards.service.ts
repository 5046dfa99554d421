import { Injectable, inject, signal } from '@angular/core';
import { pause } from '@app/core';
import { TILE_CARDS_LOADER, TileCards } from './tile-cards.token';

/** The cards of all kinds, fetched once for the whole app. */
@Injectable({ providedIn: 'root' })
export class TileCardsService {
  private readonly fetchCards = inject(TILE_CARDS_LOADER);
  private lastTurn?: Promise<void>;

  /** None until they have come, nor when they can't be fetched. */
  readonly cards = signal<TileCards | undefined>(undefined);

  /** Those who wait for the cards get their turns one by one: drawn all at once, the tiles would hold up the page. */
  load(): Promise<void> {
    this.lastTurn = (this.lastTurn ?? this.fetch()).then(pause);
    return this.lastTurn;
  }

  private async fetch(): Promise<void> {
    this.cards.set(await this.fetchCards().catch(() => undefined));
  }
}
