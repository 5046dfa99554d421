import { Signal, computed } from '@angular/core';
import { RequiredOverview } from '@app/tile-lists';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { HomeAnswer } from './home-answer';
import { HomeList } from './home-list';

/** What the user has to do, and how much of it is done. */
export class RequiredList extends HomeList<Tile> {
  readonly isCompleted = computed(() => {
    const { total = 0, completedItems } = this.overview.shown() ?? {};
    return total > 0 && total === completedItems;
  });
  /** Null while it is awaited. Next to shifts alone there is none: they are nothing to complete. */
  readonly progress = computed(() => {
    const overview = this.overview.shown();
    if (!overview) return this.overview.hasFailed() ? undefined : null;
    return overview.total ? overview : undefined;
  });
  /** An empty list may be one that the user has finished: only the overview tells. */
  override readonly mayGrow = computed(
    () => this.isLoading() || (!this.items().length && this.overview.isLoading()),
  );
  override readonly isVisible = computed(
    () => this.mayGrow() || this.items().length > 0 || this.isCompleted(),
  );

  constructor(
    isSwitchedOn: Signal<boolean>,
    request: () => Observable<Tile[]>,
    private readonly overview: HomeAnswer<RequiredOverview>,
  ) {
    super('required', isSwitchedOn, request);
  }
}
