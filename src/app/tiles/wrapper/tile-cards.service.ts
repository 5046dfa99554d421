import { Injectable, inject, signal } from '@angular/core';
import { TILE_CARDS_LOADER, TileCards } from './tile-cards.token';

/** The cards of all kinds, fetched once for the whole app. */
@Injectable({ providedIn: 'root' })
export class TileCardsService {
  private readonly fetchCards = inject(TILE_CARDS_LOADER);
  private request?: Promise<void>;

  readonly cards = signal<TileCards | undefined>(undefined);
  readonly hasFailed = signal(false);

  /** The first wrapper asks for them; a screen that will need them may ask while it waits for its items. */
  load(): Promise<void> {
    this.request ??= this.fetchCards().then(
      (cards) => this.cards.set(cards),
      () => this.hasFailed.set(true),
    );
    return this.request;
  }
}
