import { HttpErrorResponse } from '@angular/common/http';
import { Signal, computed, inject, signal, untracked } from '@angular/core';
import { attemptAll } from '@app/core';
import { Loaded } from '@app/widgets';
import { NEVER, Observable, filter, takeLast, tap } from 'rxjs';
import { HomeMemory } from './home-memory';

const isSame = (former: unknown, answer: unknown) => JSON.stringify(former) === JSON.stringify(answer);
const isFilled = (answer: unknown) => Array.isArray(answer) && answer.length > 0;

/** What a service has sent for the home page and, until then, what it had sent when the page was open before. */
export class HomeAnswer<Value> extends Loaded<Value> {
  private readonly memory = inject(HomeMemory);
  private readonly remembered = signal<Value | undefined>(undefined);
  private readonly awaitsAnswer = signal(false);

  /** Stays as it is when a service sends the same again: the page would be drawn anew. */
  readonly shown = computed(() => this.remembered() ?? this.value(), { equal: isSame });
  /** Whether an earlier answer stands in for what is on its way. */
  readonly isFormer = computed(() => this.awaitsAnswer() && this.shown() !== undefined);

  constructor(
    private readonly name: string,
    /** Nothing is asked for before. */
    readonly isSwitchedOn: Signal<boolean>,
    request: () => Observable<Value>,
  ) {
    super(() => (isSwitchedOn() ? untracked(request) : NEVER));
    void this.memory.recall<Value>(name).then((answer) => {
      // A phone's store can be slower than an answer that was asked for at the tap.
      if (this.value() === undefined) this.remembered.set(answer);
    });
  }

  /** A reload after a change by the user: one service that fails must not keep what they have done in the list. */
  renew(): void {
    this.load(
      attemptAll((attempt) =>
        attempt(this.request(), undefined).pipe(
          takeLast(1),
          filter((value) => value !== undefined),
        ),
      ),
    );
  }

  protected override load(answer$: Observable<Value>): void {
    this.awaitsAnswer.set(!this.isEmpty()); // nothing is no stand-in
    const remembering$ = answer$.pipe(
      tap({
        next: () => {
          // The first parts of a list would take the place of all that it had before.
          if (!isFilled(this.remembered())) this.endWaiting();
        },
        error: (error: unknown) => {
          this.endWaiting();
          // All others are reported anyway.
          if (error instanceof HttpErrorResponse) this.errorHandler.handleError(error);
        },
        complete: () => {
          if (this.value() !== undefined) this.endWaiting();
          void this.memory.keep(this.name, this.shown());
        },
      }),
    );
    super.load(remembering$, true); // a row that lacks some of its tiles has failed, too
  }

  private endWaiting(): void {
    this.awaitsAnswer.set(false);
    this.remembered.set(undefined);
  }
}
