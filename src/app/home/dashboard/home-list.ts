import { computed, signal } from '@angular/core';
import { Observable } from 'rxjs';
import { LatestAnswer } from './latest-answer';

/** A list that stands on the page while it loads, and for good when there is something in it. */
export class HomeList<T> extends LatestAnswer<T[]> {
  readonly isSwitchedOn = signal(false);
  readonly items = computed(() => this.answer() ?? []);
  /** Of the whole list, where the service sends only its beginning. */
  readonly fullCount = signal<number | undefined>(undefined);
  readonly totalCount = computed(() => this.fullCount() ?? this.items().length);
  /** Not known to be empty. */
  readonly isAwaited = computed(() => this.isSwitchedOn() && this.isLoading() && !this.answer());
  readonly isVisible = computed(() => this.isAwaited() || (this.isSwitchedOn() && this.items().length > 0));

  show(list: Observable<T[]>): void {
    this.isSwitchedOn.set(true);
    this.load(list);
  }

  override reset(): void {
    super.reset();
    this.isSwitchedOn.set(false);
    this.fullCount.set(undefined);
  }
}
