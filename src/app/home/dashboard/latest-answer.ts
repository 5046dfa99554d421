import { DestroyRef, ErrorHandler, inject, signal } from '@angular/core';
import { Observable, Subscription } from 'rxjs';
import { HomeMemory } from './home-memory';

const isSame = (former: unknown, answer: unknown) => JSON.stringify(former) === JSON.stringify(answer);

/** What a request gives while the page is open. Of several requests only the latest counts. */
export class LatestAnswer<T> {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly memory = inject(HomeMemory);
  private request = Subscription.EMPTY;
  readonly isLoading = signal(true);
  /** Whether the latest request has failed, perhaps after an answer without all that belongs to it. */
  readonly hasFailed = signal(false);
  /** Whether the answer is one of an earlier opening. */
  readonly isFormer = signal(false);
  /** Says nothing when a service sends what is there already: the page would be drawn again. */
  readonly answer = signal<T | undefined>(undefined, { equal: isSame });

  constructor(private readonly name: string) {
    inject(DestroyRef).onDestroy(() => this.request.unsubscribe());
    void this.memory.recall<T>(name).then((former) => {
      if (former === undefined || this.answer() !== undefined) return;
      this.answer.set(former);
      this.isFormer.set(true);
    });
  }

  /** The former answer stays until the new one has arrived, or turns out not to come. */
  load(answers: Observable<T>): void {
    this.request.unsubscribe();
    this.hasFailed.set(false);
    let hasAnswered = false;
    this.request = answers.subscribe({
      next: (answer) => {
        hasAnswered = true;
        this.isFormer.set(false);
        this.answer.set(answer);
      },
      error: (error: unknown) => {
        if (!hasAnswered) this.answer.set(undefined);
        this.hasFailed.set(true);
        this.isLoading.set(false);
        this.errorHandler.handleError(error);
      },
      complete: () => {
        this.isLoading.set(false);
        void this.memory.keep(this.name, this.answer());
      },
    });
  }

  reset(): void {
    this.request.unsubscribe();
    this.answer.set(undefined);
    this.isLoading.set(true);
    this.hasFailed.set(false);
  }
}
