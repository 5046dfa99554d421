import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Sending } from '@app/core';
import { Observable, Subject, map } from 'rxjs';

type Change<Item> = <Shown extends Item>(shown: Shown) => Shown;

/**
 * What users add to others' words, such as likes. It arrives also when its screen has gone meanwhile, and shows wherever
 * the record is on the page.
 */
export abstract class ReactionsService<Item extends { isLiked: boolean }> {
  private readonly likes = new Sending();
  private readonly changes = new Subject<Change<Item>>();

  /** The same for all records of one thing. */
  protected abstract identify(item: Item): string;

  /** Its likes as the service has them by now, if it still has the record. */
  protected abstract getLikes(item: Item): Observable<Partial<Item> | undefined>;

  /** Called by a screen as it is created, which lets each change loose on all its records. */
  follow(update: (change: Change<Item>) => void): void {
    this.changes.pipe(takeUntilDestroyed()).subscribe(update);
  }

  isLiking(item: Item): boolean {
    return this.likes.isSending(this.identify(item));
  }

  protected sendLike(item: Item, changes$: Observable<Partial<Item>>): void {
    const find = () =>
      this.getLikes(item).pipe(map((saved) => (saved?.isLiked === item.isLiked ? undefined : saved)));
    this.likes.send(changes$, {
      about: this.identify(item),
      search: { find }, // the service takes no like twice
      onSuccess: (changes) => this.change(item, changes),
    });
  }

  protected change(item: Item, changes: Partial<Item>): void {
    this.changes.next((shown) =>
      this.identify(shown) === this.identify(item) ? { ...shown, ...changes } : shown,
    );
  }
}
