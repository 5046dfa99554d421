import { Injectable } from '@angular/core';
import { BehaviorSubject, Observable, Subject, filter, map, skip } from 'rxjs';

/** What an answer becomes that was asked for in a session that is over. Nobody needs to hear of it. */
export class SessionOverError extends Error {}

/**
 * One person's work for one operator. Signing in, signing out and switching operator begin a new session.
 * Whatever an earlier session still has under way is void: it must store, show and answer nothing.
 */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly numbers = new BehaviorSubject(0);
  private readonly ending = new Subject<void>();

  /** The last moment to give back what is being sent. */
  readonly ending$ = this.ending.asObservable();

  /** For `takeUntil`. */
  readonly ended$ = this.numbers.pipe(
    skip(1),
    map(() => undefined),
  );

  /** 0 is the session that the page found on the device when it started. */
  get number(): number {
    return this.numbers.value;
  }

  /** For `takeUntil` too: emits at once when that session is over already. */
  endOf(session: number): Observable<number> {
    return this.numbers.pipe(filter((number) => number !== session));
  }

  renew(): void {
    this.ending.next();
    this.numbers.next(this.number + 1);
  }
}
