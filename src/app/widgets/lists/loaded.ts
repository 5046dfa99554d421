import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, ErrorHandler, computed, effect, inject, signal, untracked } from '@angular/core';
import { SessionOverError } from '@app/core';
import { Observable, Subscription, takeLast } from 'rxjs';

/**
 * What a service has sent for a screen, a record or a whole list, for as long as the screen is open. It is asked for
 * anew when a signal changes that the request is made of, say an identifier.
 */
export class Loaded<Value> {
  private readonly destroyRef = inject(DestroyRef);
  protected readonly errorHandler = inject(ErrorHandler);
  private answer = Subscription.EMPTY;

  readonly value = signal<Value | undefined>(undefined);
  /** Until all of it is here: a list may come in parts. */
  readonly isLoading = signal(true);
  /** Whether something is missing from the screen. */
  readonly hasFailed = signal(false);
  /** Known to be a list with nothing in it. */
  readonly isEmpty = computed(() => {
    const value = this.value();
    return Array.isArray(value) && !value.length && !this.isLoading() && !this.hasFailed();
  });

  constructor(protected readonly request: () => Observable<Value>) {
    this.destroyRef.onDestroy(() => this.answer.unsubscribe());
    effect(() => {
      const answer$ = this.request();
      untracked(() => {
        this.value.set(undefined);
        this.load(answer$);
      });
    });
  }

  /** What is shown stays until the whole answer is there, and also without one. */
  reload(): void {
    this.load(this.request().pipe(takeLast(1)));
  }

  /** Asks again for what is missing. */
  retry(): void {
    this.load(this.request());
  }

  protected load(answer$: Observable<Value>, isMore = false): void {
    if (this.destroyRef.destroyed) return;
    this.answer.unsubscribe();
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.answer = answer$.subscribe({
      next: (value) => this.value.set(value),
      error: (error: unknown) => {
        if (error instanceof SessionOverError) return; // this screen goes too
        const value = this.value();
        this.end(isMore || (Array.isArray(value) ? !value.length : value === undefined));
        // An answer that can't be read is a fault of ours, not of the connection.
        if (!(error instanceof HttpErrorResponse)) this.errorHandler.handleError(error);
      },
      complete: () => this.end(this.value() === undefined),
    });
  }

  protected end(hasFailed: boolean): void {
    this.isLoading.set(false);
    this.hasFailed.set(hasFailed);
  }
}
