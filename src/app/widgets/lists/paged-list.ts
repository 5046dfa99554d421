import { DestroyRef, computed, effect, inject, signal, untracked } from '@angular/core';
import { Observable, Subscription } from 'rxjs';

export interface ListPage<Item> {
  items: readonly Item[];
  totalCount: number;
  /** None on the last page. */
  nextPage?: number | null;
}

/**
 * A list that a service sends page by page, for as long as its screen is open. It begins anew when a signal changes
 * that the request is made of, say a search text or an identifier.
 */
export class PagedList<Item extends object> {
  private readonly nextPage = signal<number | null>(1);
  private request = Subscription.EMPTY;

  readonly items = signal<readonly Item[]>([]);
  readonly totalCount = signal(0);
  readonly isLoading = signal(true);
  /** Whether the next page could not be had. Only `retry` asks for it again. */
  readonly hasFailed = signal(false);
  readonly hasMore = computed(() => this.nextPage() !== null);
  /** Known to have nothing in it. */
  readonly isEmpty = computed(() => !this.items().length && !this.hasMore());

  constructor(private readonly requestPage: (page: number) => Observable<ListPage<Item>>) {
    inject(DestroyRef).onDestroy(() => this.request.unsubscribe());
    effect(() => {
      const firstPage = this.requestPage(1);
      untracked(() => {
        this.items.set([]);
        this.nextPage.set(1);
        this.load(firstPage);
      });
    });
  }

  loadMore(): void {
    if (this.hasMore() && !this.isLoading() && !this.hasFailed()) this.retry();
  }

  retry(): void {
    this.load(this.requestPage(this.nextPage() ?? 1));
  }

  /** Puts a new first page in the place of what is shown. Without an answer that stays. */
  reload(): void {
    this.load(this.requestPage(1), true);
  }

  private load(page$: Observable<ListPage<Item>>, isReload = false): void {
    this.request.unsubscribe();
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.request = page$.subscribe({
      next: ({ items, nextPage, totalCount }) => {
        const former = isReload ? [] : this.items();
        // What is new at the top has moved the end of the last page into this one.
        const shown = new Set(former.map(idOf));
        this.items.set([...former, ...items.filter((item) => !shown.has(idOf(item)))]);
        this.totalCount.set(totalCount);
        this.nextPage.set(nextPage ?? null);
        this.isLoading.set(false);
      },
      error: () => {
        this.isLoading.set(false);
        this.hasFailed.set(!isReload || !this.items().length);
      },
    });
  }
}

/** Records without an identifier are all different. */
const idOf = (item: object) => ('id' in item ? item.id : item);
