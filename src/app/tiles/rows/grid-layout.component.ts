import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, nearWindow } from '@app/core';
import { PageTitleService } from '@app/ui';
import { OrvelIconComponent } from '@app/ui/components';
import { TileHeightKey, getTileHeight } from '../model/tile-height';
import { NUMBER_OF_TILES_TO_SHOW_VIEW_ALL } from './number-of-tiles';

/** Few, as each costs a slow phone some milliseconds. They fill whole lines of two, three or six. */
const REACH = 6;

/** A header over items in one line, in columns or in a column. A line that is too long moves item by item. */
@Component({
  selector: 'orvel-grid-layout',
  imports: [I18nPipe, OrvelIconComponent],
  templateUrl: './grid-layout.component.html',
  styleUrl: './grid-layout.component.scss',
  host: {
    '[class]': 'layoutDirection()',
    '[style.--orvel-tile-height]': 'getTileHeight(elementsHeight())',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GridLayoutComponent {
  private readonly pageTitle = inject(PageTitleService);

  readonly totalCount = input<number>();
  readonly layoutDirection = input<'row' | 'grid' | 'column'>('row');
  readonly elementsHeight = input<TileHeightKey>();
  readonly numberOfTilesToShowViewAll = input(NUMBER_OF_TILES_TO_SHOW_VIEW_ALL);
  /** The owner scrolls the items, and says when they stand at an end. */
  readonly scrollable = input(false);
  readonly scrolledToLast = output();
  /** How far from its start the owner is to scroll, in pixels. */
  readonly moveScrollEvent = output<number>();

  readonly isScrolledToFirst = signal(false);
  readonly isScrolledToLast = signal(false);

  /** What the user has asked the list for. Another answer begins anew, with few items. */
  readonly request = input<unknown>();
  /** How many items of a long list to put inside: more when the window comes near the last of them. */
  readonly reach = linkedSignal({ source: this.request, computation: () => REACH });

  private readonly window = viewChild.required<ElementRef<HTMLElement>>('window');
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');
  private readonly end = viewChild.required<ElementRef<HTMLElement>>('end');
  /** With the gap behind the item. */
  private readonly itemWidth = signal(1);
  private readonly windowWidth = signal(0);
  private readonly rowWidth = signal(0);
  private readonly chosenSlide = signal(0);
  private lastFocused?: Element;

  protected readonly getTileHeight = getTileHeight;
  protected readonly mouseEntered = signal(false);
  protected readonly hasArrows = computed(
    () => this.layoutDirection() === 'row' && this.mouseEntered() && !!this.totalCount(),
  );
  /** The first item in the window while the last one is in it, too. */
  private readonly lastSlide = computed(() => {
    const total = this.totalCount() ?? 0;
    const limit = this.numberOfTilesToShowViewAll();
    // What the owner scrolls can't be measured here: its tiles, and the one that leads to all when there are more.
    const count = total < limit ? total : limit + 1;
    const width = this.scrollable() ? count * this.itemWidth() : this.rowWidth();
    return Math.max(0, Math.ceil((width - this.windowWidth()) / this.itemWidth()));
  });
  /** The first item in the window. A shorter list or a wider window moves the row back. */
  protected readonly currentSlide = computed(() => Math.min(this.chosenSlide(), this.lastSlide()));
  protected readonly isFirst = computed(() => this.isScrolledToFirst() || this.currentSlide() === 0);
  protected readonly isLast = computed(
    () => this.isScrolledToLast() || this.currentSlide() === this.lastSlide(),
  );

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const observer = new ResizeObserver(() => this.measure());
      observer.observe(this.window().nativeElement);
      observer.observe(this.row().nativeElement);
      const removals = new MutationObserver(() => this.keepFocus());
      removals.observe(this.row().nativeElement, { childList: true });
      destroyRef.onDestroy(() => {
        observer.disconnect();
        removals.disconnect();
        if (this.lastFocused) void this.pageTitle.takeFocus(); // it may have been the last item of the list
      });
    });
    afterRenderEffect(() => {
      this.request();
      void this.extend(); // the few items of a new answer may be as high as those before them
    });
  }

  next(): void {
    if (this.isLast() || this.totalCount() === undefined) return;
    this.moveTo(this.currentSlide() + 1);
    if (this.scrollable()) this.isScrolledToFirst.set(false);
  }

  prev(): void {
    if (!this.isFirst() && this.totalCount() !== undefined) this.moveTo(this.currentSlide() - 1);
  }

  /** On a wide window the row hides what is outside, and the browser can't scroll it there. */
  protected reveal({ target }: FocusEvent): void {
    this.lastFocused = target as Element;
    // A press focuses as well: a row that moved then would draw the item away from under the finger.
    if (!(target instanceof Element) || !target.matches(':focus-visible')) return;
    const items = Array.from(this.row().nativeElement.children) as HTMLElement[];
    const focused = items.find((item) => item.contains(target));
    if (this.layoutDirection() !== 'row' || this.scrollable() || !focused) return;
    focused.scrollIntoView({ block: 'nearest', inline: 'nearest' }); // browsers are content with an edge of it
    const first = Math.ceil((endOf(focused) - this.windowWidth()) / this.itemWidth());
    const last = Math.floor(focused.offsetLeft / this.itemWidth());
    const slide = Math.min(Math.max(this.currentSlide(), first), last);
    if (slide !== this.currentSlide()) this.moveTo(slide);
  }

  /** What the user has opened from here and done may leave the list, and would take the focus along. */
  private keepFocus(): void {
    if (this.lastFocused?.isConnected !== false) return;
    this.lastFocused = undefined;
    void this.pageTitle.takeFocus();
  }

  private moveTo(slide: number): void {
    this.chosenSlide.set(slide);
    if (this.scrollable()) this.moveScrollEvent.emit(slide * this.itemWidth());
    else if (this.isLast()) this.scrolledToLast.emit();
  }

  private measure(): void {
    const row = this.row().nativeElement;
    const style = getComputedStyle(row);
    const [width, gap] = ['--orvel-tile-width', '--orvel-tile-gap'].map((name) =>
      parseInt(style.getPropertyValue(name)),
    );
    this.itemWidth.set(width + gap);
    this.windowWidth.set(this.window().nativeElement.clientWidth);
    this.rowWidth.set(endOf(row.lastElementChild as HTMLElement | null));
    void this.extend(); // once for each time that there are more items
  }

  private async extend(): Promise<void> {
    await nearWindow(this.end().nativeElement);
    this.reach.update((count) => count + REACH);
  }
}

const endOf = (item: HTMLElement | null): number => (item ? item.offsetLeft + item.offsetWidth : 0);
