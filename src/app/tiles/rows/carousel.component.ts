import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { I18nPipe, NavigationLink, SettingsService } from '@app/core';
import { OrvelIconComponent, PillComponent, SkeletonComponent } from '@app/ui/components';
import { ProgressSectionComponent } from '@app/widgets/components';
import { Tile } from '../model/tile';
import { TileHeightKey } from '../model/tile-height';
import { TileViewAllComponent } from '../simple/tile-view-all.component';
import { TileWrapperComponent } from '../wrapper/tile-wrapper.component';
import { GridLayoutComponent } from './grid-layout.component';
import { NUMBER_OF_TILES_TO_SHOW_VIEW_ALL } from './number-of-tiles';

/** A row of cards below its title, with the way to all of them. */
@Component({
  selector: 'orvel-carousel',
  imports: [
    GridLayoutComponent,
    I18nPipe,
    NgTemplateOutlet,
    OrvelIconComponent,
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
  readonly cards = input<readonly Tile[] | null>();
  /** "tile", or anything else for cards that the screen puts inside. */
  readonly cardType = input('tile');
  readonly loading = input(true);
  readonly totalCount = input<number>();
  readonly layoutDirection = input<'row' | 'grid' | 'column'>('row');
  readonly elementsHeight = input<TileHeightKey>('tile300');
  readonly showCarouselHeader = input(false);
  readonly carouselTitle = input('');
  readonly pillText = input('');
  readonly progressBarSection = input<{ total: number; completedItems: number } | null>();
  readonly isVisibleSeeAllLink = input(true);
  readonly seeAllNavigationLink = input('');
  readonly tileNavigationOption = input<NavigationLink>();
  readonly tileViewAllNavigationLink = input('');
  readonly carouselElementsNumber = input(NUMBER_OF_TILES_TO_SHOW_VIEW_ALL);
  readonly pagination = input<{ current_page: number; limit: number }>();
  /** The row stands at its end. */
  readonly loadMoreEvent = output();

  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$);
  protected readonly shownCards = computed(() => {
    const { current_page: page, limit } = this.pagination() ?? {
      current_page: 1,
      limit: this.carouselElementsNumber(),
    };
    return this.cards()?.slice((page - 1) * limit, page * limit) ?? [];
  });
  /** The place that loads comes first. Places stay when their tiles change: nothing on the page moves. */
  protected readonly tiles = computed(() => [...(this.loading() ? [null] : []), ...this.shownCards()]);
}
