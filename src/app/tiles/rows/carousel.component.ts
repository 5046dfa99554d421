import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { I18nPipe, NavigationLink, SettingsService } from '@app/core';
import { OrvelIconComponent, PillComponent, SkeletonComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';
import { ProgressSectionComponent } from '@app/widgets/components';
// Home has no use for these. Imported from their own files, they are fetched when they are shown.
import { InfiniteScrollComponent } from '@app/widgets/lists/infinite-scroll.component';
import { OverviewCardComponent } from '@app/widgets/progress/overview-card.component';
import { Tile } from '../model/tile';
import { TileHeightKey } from '../model/tile-height';
import { TileViewAllComponent } from '../simple/tile-view-all.component';
import { TileWrapperComponent } from '../wrapper/tile-wrapper.component';
import { GridLayoutComponent } from './grid-layout.component';
import { NUMBER_OF_TILES_TO_SHOW_VIEW_ALL } from './number-of-tiles';

interface EvaluationResult {
  name: string;
  score?: number | null;
  result: string;
  period: { startDate: Date | null; endDate: Date | null };
}

/** A row of cards below its title, with the way to all of them. */
@Component({
  selector: 'orvel-carousel',
  imports: [
    CountedPipe,
    GridLayoutComponent,
    I18nPipe,
    InfiniteScrollComponent,
    NgTemplateOutlet,
    OrvelIconComponent,
    OverviewCardComponent,
    PillComponent,
    ProgressSectionComponent,
    RouterLink,
    SkeletonComponent,
    TileViewAllComponent,
    TileWrapperComponent,
  ],
  templateUrl: './carousel.component.html',
  styleUrl: './carousel.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CarouselComponent {
  readonly cards = input<readonly (Tile | EvaluationResult)[] | null>();
  /** "tile", "evaluation", or anything else for cards that the screen puts inside. */
  readonly cardType = input('tile');
  readonly loading = input(true);
  readonly totalCount = input<number>();
  readonly layoutDirection = input<'row' | 'grid' | 'column'>('row');
  readonly elementsHeight = input<TileHeightKey>('tile300');
  readonly showCarouselHeader = input(false);
  readonly carouselTitle = input('');
  /** Shown beside the title, once it is known. */
  readonly itemCount = input<number>();
  /** Null keeps its place until it is known. */
  readonly progressBarSection = input<{ total: number; completedItems: number } | null>();
  readonly isVisibleSeeAllLink = input(true);
  readonly seeAllNavigationLink = input('');
  readonly tileNavigationOption = input<NavigationLink>();
  readonly tileViewAllNavigationLink = input('');
  readonly carouselElementsNumber = input(NUMBER_OF_TILES_TO_SHOW_VIEW_ALL);
  /** The tiles scroll in a frame of their own. */
  readonly scrollable = input(false);
  readonly pagination = input<{ current_page: number; limit: number }>();
  /** The row stands at its end. */
  readonly loadMoreEvent = output();

  private readonly layout = viewChild.required(GridLayoutComponent);
  private readonly frame = viewChild<string, ElementRef<HTMLElement>>('frame', { read: ElementRef });

  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$);
  protected readonly evaluations = computed(() =>
    this.cardType() === 'evaluation' ? ((this.cards() ?? []) as EvaluationResult[]) : null,
  );
  protected readonly isFramed = computed(
    () => !!this.evaluations() || (this.cardType() === 'tile' && this.scrollable()),
  );
  protected readonly shownCards = computed(() => {
    const { current_page: page, limit } = this.pagination() ?? {
      current_page: 1,
      limit: this.carouselElementsNumber(),
    };
    return this.cards()?.slice((page - 1) * limit, page * limit) ?? [];
  });
  /** A tile keeps its element when others arrive before it: the focus stays with the item that the user means. */
  protected readonly tiles = computed(() => {
    const counts = new Map<string, number>();
    return (this.shownCards() as Tile[]).map((tile) => {
      const name = `${tile.type}-${tile.id}`; // several may have no identifier
      const count = (counts.get(name) ?? 0) + 1;
      counts.set(name, count);
      return { tile, key: `${name}-${count}` };
    });
  });

  protected scrollFrame(left: number): void {
    this.frame()?.nativeElement.scrollTo({ left, behavior: 'smooth' });
  }

  protected markEnd(isLast: boolean): void {
    this.layout().isScrolledToFirst.set(!isLast);
    this.layout().isScrolledToLast.set(isLast);
    if (isLast) this.loadMoreEvent.emit();
  }
}
