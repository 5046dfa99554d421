import { Signal, computed, signal } from '@angular/core';
import { HomeAnswer } from './home-answer';

/** A list that stands on the page while it loads, and for good when there is something in it. */
export class HomeList<Item> extends HomeAnswer<Item[]> {
  readonly items = computed(() => this.shown() ?? []);
  /** Of the whole list, where the service sends only its beginning. */
  readonly fullCount = signal<number | undefined>(undefined);
  readonly totalCount = computed(() => this.fullCount() ?? this.items().length);
  readonly mayGrow: Signal<boolean> = this.isLoading;
  /** Not known to be empty. */
  readonly isAwaited = computed(() => this.isSwitchedOn() && this.isLoading() && !this.shown());
  readonly isVisible = computed(() => this.isAwaited() || (this.isSwitchedOn() && this.items().length > 0));
}
