import { Injectable, Signal, WritableSignal, inject } from '@angular/core';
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

  toggle(card: FavouriteCard, resourceType: string): void {
    const tile = card.tile();
    const isSaved = !!tile.isFavourite;
    const change = isSaved
      ? this.favouriteService.removeFromFavourite(resourceType, tile.id!)
      : this.favouriteService.addToFavourite(resourceType, tile.id!);

    card.isDisabled.set(true);
    change.pipe(takeUntil(this.session.ended$)).subscribe((isDone) => {
      if (isDone) {
        this.notificationService.showToast('success', isSaved ? 'favourite.remove' : 'favourite.add');
        tile.isFavourite = !isSaved; // in the list too, which holds the same tile
      } else {
        this.notificationService.showToast('error', 'common.error');
      }
      card.isFavourite.set(!!card.tile().isFavourite);
      card.isDisabled.set(false);
    });
  }
}
