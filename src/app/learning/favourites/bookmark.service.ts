import { Injectable, inject, signal } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { NotificationService, OutboxService, SessionService, whenOutdated } from '@app/core';
import { first, merge, switchMap } from 'rxjs';
import { FavouriteMarkService } from './favourite-mark.service';

type ItemId = number | null;

const nameOf = (resourceType: string, id: ItemId) => `favourite/${resourceType}/${id}`;

/**
 * Saves items for later and removes them again, and says how it went. It knows them by type and id: the user may have
 * gone on meanwhile to a page whose list was loaded too early to know of it.
 */
@Injectable({ providedIn: 'root' })
export class BookmarkService {
  private readonly favouriteService = inject(FavouriteMarkService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);

  private readonly changes = signal<ReadonlyMap<string, boolean | undefined>>(new Map());

  constructor() {
    const { events } = inject(Router);
    // Whoever was away may have gone on with another device, which the lists of the next page know of.
    const nextPages$ = whenOutdated().pipe(
      switchMap(() => events.pipe(first((event) => event instanceof NavigationEnd))),
    );
    merge(inject(SessionService).ended$, nextPages$).subscribe(() => this.changes.set(new Map()));
  }

  /** What has changed since the lists were loaded; undefined for all that they still know. */
  findChange(resourceType: string, id: ItemId): boolean | undefined {
    return this.changes().get(nameOf(resourceType, id));
  }

  isChanging(resourceType: string, id: ItemId): boolean {
    return this.outbox.isSending(nameOf(resourceType, id));
  }

  /** For who has heard it from the service. */
  learn(resourceType: string, id: ItemId, isMarked: boolean): void {
    if (!this.isChanging(resourceType, id)) this.note(resourceType, id, isMarked);
  }

  change(resourceType: string, id: ItemId, isMarked: boolean): void {
    if (this.isChanging(resourceType, id)) return; // the second tap of two may come before the button shows it
    const change$ = isMarked
      ? this.favouriteService.addToFavourite(resourceType, id!)
      : this.favouriteService.removeFromFavourite(resourceType, id!);
    const formerChange = this.findChange(resourceType, id);
    this.note(resourceType, id, isMarked);
    this.outbox.send(nameOf(resourceType, id), change$).subscribe((isDone) => {
      // Also for a page that has opened meanwhile. After a failure its list knows best: it may have arrived.
      this.note(resourceType, id, isDone ? isMarked : formerChange);
      if (isDone)
        this.notificationService.showToast('success', isMarked ? 'favourite.add' : 'favourite.remove');
      else this.notificationService.showToast('error', 'common.error');
    });
  }

  private note(resourceType: string, id: ItemId, isMarked?: boolean): void {
    this.changes.update((changes) => new Map(changes).set(nameOf(resourceType, id), isMarked));
  }
}
