import { DestroyRef, ErrorHandler, inject, signal } from '@angular/core';
import { Observable, Subscription, asyncScheduler, subscribeOn } from 'rxjs';
import { HomeMemory } from './home-memory';

/** What a request gives while the page is open. Of several requests only the latest counts. */
export class LatestAnswer<T> {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly memory = inject(HomeMemory);
  private request = Subscription.EMPTY;
  readonly isLoading = signal(true);
  readonly answer = signal<T | undefined>(undefined);

  constructor(private readonly name: string) {
    inject(DestroyRef).onDestroy(() => this.request.unsubscribe());
    void this.memory.recall<T>(name).then((former) => this.answer.update((answer) => answer ?? former));
  }

  /**
   * The former answer stays until the new one has arrived, or turns out not to come. Each request starts in a task of
   * its own: together they would hold up the page.
   */
  load(answers: Observable<T>): void {
    this.request.unsubscribe();
    this.request = answers.pipe(subscribeOn(asyncScheduler)).subscribe({
      next: (answer) => this.answer.set(answer),
      error: (error: unknown) => {
        this.answer.set(undefined);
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
  }
}
