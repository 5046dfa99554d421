import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NotificationService, SessionService } from '@app/core';
import { AsyncSubject, Observable, Subject, map, takeUntil, tap } from 'rxjs';

type Change<Item> = <Shown extends Item>(shown: Shown) => Shown;

/**
 * What users add to others' words, such as likes. It arrives also when its screen has gone meanwhile, and shows wherever
 * the record is on the page.
 */
export abstract class ReactionsService<Item extends object> {
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);
  private readonly changes = new Subject<Change<Item>>();

  protected abstract isSame(one: Item, other: Item): boolean;

  /** Called by a screen as it is created, which lets each change loose on all its records. */
  follow(update: (change: Change<Item>) => void): void {
    this.changes.pipe(takeUntilDestroyed()).subscribe(update);
  }

  /** Fails once the user has been told. */
  protected send(item: Item, changes$: Observable<Partial<Item>>): Observable<unknown> {
    const answer = new AsyncSubject<Change<Item>>();
    changes$
      .pipe(
        map((changes): Change<Item> => {
          return (shown) => (this.isSame(shown, item) ? { ...shown, ...changes } : shown);
        }),
        takeUntil(this.session.ended$),
        tap({
          next: (change) => this.changes.next(change),
          error: () => this.notificationService.showToast('error', 'common.error'),
        }),
      )
      .subscribe(answer);
    return answer;
  }
}
