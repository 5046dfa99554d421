import { signal, untracked } from '@angular/core';

interface Found<Item, Next> {
  items: readonly Item[];
  /** Where the next page begins, if there is one. */
  next?: Next;
}

/** One kind of hits. Only the latest search counts. */
export class SearchSection<Item, Next> {
  readonly items = signal<readonly Item[]>([]);
  readonly isLoading = signal(false);
  readonly hasFailed = signal(false);
  private term = '';
  private next?: Next;
  private latest = 0;

  constructor(private readonly request: (term: string, next?: Next) => Promise<Found<Item, Next>>) {}

  search(term: string): void {
    this.term = term;
    this.next = undefined;
    void untracked(() => this.load([]));
  }

  /** Goes on where it has failed. */
  retry(): void {
    if (this.hasFailed()) void this.load(this.next === undefined ? [] : this.items());
  }

  loadMore(): void {
    if (this.next !== undefined && !this.isLoading()) void this.load(this.items());
  }

  private async load(former: readonly Item[]): Promise<void> {
    const call = ++this.latest;
    this.isLoading.set(true);
    this.hasFailed.set(false);
    try {
      const { items, next } = await this.request(this.term, this.next);
      if (call !== this.latest) return;
      this.items.set([...former, ...items]);
      this.next = next;
    } catch {
      if (call === this.latest) this.hasFailed.set(true);
    }
    if (call === this.latest) this.isLoading.set(false);
  }
}
