import { Injectable } from '@angular/core';
import {
  BehaviorSubject,
  MonoTypeOperatorFunction,
  Observable,
  Subject,
  filter,
  map,
  skip,
  takeUntil,
} from 'rxjs';

/** What an answer becomes that was asked for in a session that is over. Nobody needs to hear of it. */
export class SessionOverError extends Error {}

/**
 * One person's work for one operator. Signing in, signing out and switching operator begin a new session.
 * Whatever an earlier session still has under way is void: it must store, show and answer nothing.
 */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly numbers = new BehaviorSubject(0);
  /** The last moment to give back what is being sent. */
  private readonly ending = new Subject<void>();

  /** For `takeUntil`, where a stream should merely stop. */
  readonly ended$ = this.numbers.pipe(
    skip(1),
    map(() => undefined),
  );

  private readonly over$ = this.ending.pipe(
    map(() => {
      throw new SessionOverError();
    }),
  );

  /** 0 is the session that the page found on the device when it started. */
  get number(): number {
    return this.numbers.value;
  }

  /** For `takeUntil` too: emits at once when that session is over already. */
  endOf(session: number): Observable<number> {
    return this.numbers.pipe(filter((number) => number !== session));
  }

  /** Has a stream fail when its session ends, where the end could pass for an answer, or for the last one. */
  failAtEnd<Value>(): MonoTypeOperatorFunction<Value> {
    return takeUntil(this.over$);
  }

  renew(): void {
    this.ending.next();
    this.numbers.next(this.number + 1);
  }
}
