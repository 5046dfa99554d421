import { computed, signal } from '@angular/core';
import { ListPage } from '@app/core';
import { Observable, map, take } from 'rxjs';
import { Loaded } from './loaded';

/** A list that a service sends page by page. */
export class PagedList<Item extends object> extends Loaded<readonly Item[]> {
  private readonly nextPage = signal<number | null>(null);
  private wantedCount = 0;

  readonly items = computed(() => this.value() ?? []);
  readonly totalCount = signal(0);
  readonly hasMore = computed(() => this.nextPage() !== null);

  constructor(
    private readonly requestPage: (page: number) => Observable<ListPage<Item>>,
    /** Records with the same key are the same record, also for the `track` of a template. */
    readonly keyOf: (item: Item) => unknown = idOf,
  ) {
    super(() => this.loadPage(1, () => []));
  }

  /** Asks for more until it has as many: a list that is short, or out of view, has no end that the user comes to. */
  fillTo(count: number): this {
    this.wantedCount = count;
    return this;
  }

  loadMore(): void {
    if (this.hasMore() && !this.isLoading() && !this.hasFailed()) this.retry();
  }

  override retry(): void {
    const page = this.value() && this.nextPage();
    if (page) this.load(this.loadPage(page, this.items), true);
    else this.reload();
  }

  /** Shows a new record at the top, or at the end. */
  add(item: Item, isLast = false): void {
    const items = this.value();
    if (!items) return this.reload(); // the page on its way may have been read before the record was there
    const others = this.without(item);
    this.value.set(isLast ? [...others, item] : [item, ...others]);
    if (others.length === items.length) this.totalCount.update((count) => count + 1);
  }

  /** Shows a change of a record, wherever that stands by now. */
  change(item: Item, changes: Partial<Item>): void {
    const key = this.keyOf(item);
    this.value.update((items) =>
      items?.map((other) => (this.keyOf(other) === key ? { ...other, ...changes } : other)),
    );
  }

  /** Takes out what the service has deleted. The record behind the last one shown has moved up and is fetched. */
  remove(item: Item): void {
    const others = this.without(item);
    if (others.length === this.items().length) return;
    this.value.set(others);
    this.totalCount.update((count) => count - 1);
    const page = this.nextPage();
    if (!page) return;
    this.nextPage.set(page - 1);
    this.retry();
  }

  protected override end(hasFailed: boolean): void {
    super.end(hasFailed);
    if (this.items().length < this.wantedCount) this.loadMore();
  }

  private without(item: Item): readonly Item[] {
    const key = this.keyOf(item);
    return this.items().filter((other) => this.keyOf(other) !== key);
  }

  private loadPage(page: number, former: () => readonly Item[]): Observable<readonly Item[]> {
    return this.requestPage(page).pipe(
      take(1),
      map(({ items, nextPage, totalCount }) => {
        this.totalCount.set(totalCount);
        this.nextPage.set((items.length && nextPage) || null);
        // What is new at the top has moved the end of the last page into this one.
        const shown = new Set(former().map(this.keyOf));
        return [...former(), ...items.filter((item) => !shown.has(this.keyOf(item)))];
      }),
    );
  }
}

/** Records without an identifier are all different. */
const idOf = (item: object) => ('id' in item ? item.id : item);
