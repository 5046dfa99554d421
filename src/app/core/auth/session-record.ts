import { inject } from '@angular/core';
import {
  BehaviorSubject,
  Observable,
  catchError,
  concat,
  defer,
  distinctUntilChanged,
  of,
  share,
  takeUntil,
  tap,
} from 'rxjs';
import { SessionService } from './session.service';

/** What a service says once about a session: it is loaded when first asked for and kept until the session ends. */
export class SessionRecord<T> {
  private readonly session = inject(SessionService);
  private readonly record = new BehaviorSubject<T | null>(null);
  private readonly loaded$ = defer(() => this.load()).pipe(
    takeUntil(this.session.ended$),
    tap((record) => this.record.next(record)),
    catchError(() => of(null)),
    share(),
  );

  /**
   * One answer: the record, or null when it can't be had now; none when the session ends before. The next one who asks has
   * it loaded again.
   */
  readonly answer$ = defer(() => (this.record.value ? of(this.record.value) : this.loaded$));

  /** The answer, then every change: null when the session ends, and what a later session's answer brings. */
  readonly changes$ = concat(this.answer$, this.record).pipe(distinctUntilChanged());

  constructor(private readonly load: () => Observable<T>) {
    this.session.ended$.subscribe(() => this.record.next(null));
  }

  update(change: Partial<T>): void {
    if (this.record.value) this.record.next({ ...this.record.value, ...change });
  }
}
