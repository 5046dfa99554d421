import { Injectable, Signal, WritableSignal, inject, signal } from '@angular/core';
import { NotificationService, SessionService } from '@app/core';
import { Tile } from '@app/tiles';
import { takeUntil } from 'rxjs';
import { FavouriteMarkService } from './favourite-mark.service';

/** A card with a bookmark. */
export interface FavouriteCard {
  readonly tile: Signal<Tile>;
  readonly isFavourite: WritableSignal<boolean>;
  /** While it is being saved. */
  readonly isDisabled: WritableSignal<boolean>;
}

/** Saves the item of a card, or removes it, and says how it went. */
@Injectable({ providedIn: 'root' })
export class FavouriteToggleService {
  private readonly favouriteService = inject(FavouriteMarkService);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);

  /** Grows with each change, for cards whose item has another bookmark in its details. */
  readonly changeCount = signal(0);

  toggle(card: FavouriteCard, resourceType: string): void {
    if (card.isDisabled()) return; // the second tap of two may come before the button shows it
    const tile = card.tile();
    const isSaved = !!tile.isFavourite;
    const change = isSaved
      ? this.favouriteService.removeFromFavourite(resourceType, tile.id!)
      : this.favouriteService.addToFavourite(resourceType, tile.id!);

    card.isDisabled.set(true);
    change.pipe(takeUntil(this.session.ended$)).subscribe((isDone) => {
      if (isDone) {
        this.notificationService.showToast('success', isSaved ? 'favourite.remove' : 'favourite.add');
        this.mark(tile, !isSaved);
      } else {
        this.notificationService.showToast('error', 'common.error');
      }
      card.isFavourite.set(!!card.tile().isFavourite);
      card.isDisabled.set(false);
    });
  }

  /** Marks the item in its list too, which holds the same tile. */
  mark(tile: Tile, isFavourite: Tile['isFavourite']): void {
    tile.isFavourite = isFavourite;
    this.changeCount.update((count) => count + 1);
  }
}
