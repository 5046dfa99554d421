import { Injectable, inject, signal } from '@angular/core';
import { Observable, catchError, defer, finalize, map, of, switchMap, takeUntil, tap } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { isUnanswered } from './is-unanswered';

/** Looks whether something has arrived although no answer came. */
export interface Search<Answer> {
  /** Yields the keys of what was there before. It doesn't count: people may say the same thing twice. */
  known$?: Observable<readonly unknown[]>;
  /** Yields what the answer would have been, or undefined when the service doesn't have it. */
  find: (known: ReadonlySet<unknown>) => Observable<Answer | undefined>;
}

/** What people send: each thing goes out once, whichever page or dialog sends it, and nothing reaches the next user. */
@Injectable({ providedIn: 'root' })
export class OutboxService {
  private readonly session = inject(SessionService);
  /** With the texts that have left their fields. */
  private readonly underWay = signal<ReadonlyMap<string, string>>(new Map());
  /** What got no answer, with the keys of what was there before the first try. */
  private readonly unanswered = new Map<string, ReadonlySet<unknown>>();

  constructor() {
    this.session.ended$.subscribe(() => this.unanswered.clear());
    // It goes on behind other pages, but not without the app.
    inject(UnsentTextsService).watch(() => {
      const texts = [...this.underWay().values()];
      return texts.filter(Boolean).join('\n\n') || !!texts.length;
    });
  }

  isSending(about: string): boolean {
    return this.underWay().has(about);
  }

  /** Whether something about it got no answer, and nobody has been able to look for it since. */
  mayHaveArrived(about: string): boolean {
    return this.unanswered.has(about);
  }

  /** Ends without a value when something about the same is under way already. */
  send<Answer>(
    about: string,
    request$: Observable<Answer>,
    search?: Search<Answer>,
    text = '',
  ): Observable<Answer> {
    return defer(() => {
      if (this.isSending(about)) return [];
      this.underWay.update((all) => new Map(all).set(about, text));
      const end = () => this.underWay.update((all) => new Map([...all].filter(([other]) => other !== about)));
      return (search ? this.sendAndSearch(about, request$, search) : request$).pipe(
        takeUntil(this.session.ended$),
        tap({ next: end, error: end }), // whoever hears of it may send the next one at once
        finalize(end),
      );
    });
  }

  /** After a try without an answer, nothing goes out again until the service has said that it isn't there. */
  private sendAndSearch<Answer>(
    about: string,
    request$: Observable<Answer>,
    { find, known$ = of([]) }: Search<Answer>,
  ): Observable<Answer> {
    const sendKnowing = (known: ReadonlySet<unknown>) =>
      request$.pipe(
        catchError((failure: unknown) => {
          if (!isUnanswered(failure)) {
            this.unanswered.delete(about);
            throw failure;
          }
          this.unanswered.set(about, known);
          return defer(() => find(known)).pipe(
            catchError(() => of(undefined)),
            map((answer) => {
              if (answer === undefined) throw failure;
              return answer;
            }),
          );
        }),
      );
    const earlier = this.unanswered.get(about);
    const answer$ = earlier
      ? find(earlier).pipe(switchMap((answer) => (answer === undefined ? sendKnowing(earlier) : of(answer))))
      : known$.pipe(switchMap((keys) => sendKnowing(new Set(keys))));
    return answer$.pipe(tap(() => this.unanswered.delete(about)));
  }
}

/** For what becomes a new record in a list of the service, which is asked first when nobody knows the former ones. */
export function searchList<Item extends object>(
  list$: Observable<readonly Item[]>,
  isSame: (item: Item) => boolean,
  former?: readonly Item[],
  keyOf: (item: Item) => unknown = (item) => 'id' in item && item.id,
): Search<Item> {
  return {
    known$: former ? of(former.map(keyOf)) : list$.pipe(map((items) => items.map(keyOf))),
    find: (known) =>
      list$.pipe(map((items) => items.find((item) => !known.has(keyOf(item)) && isSame(item)))),
  };
}
