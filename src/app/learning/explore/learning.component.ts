/*
 * Shows up to four rows of learning tiles, each with a list that loads, fails and empties
 * independently of the others. Two signals derived from those lists drive the page: the rows worth
 * showing, and the rows that have failed. The empty state appears below the rows if one has
 * failed, or alone if no row is left. Its retry goes only to the failed lists.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks } from '@app/core';
import { CarouselComponent } from '@app/tiles/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { map } from 'rxjs';
import { LearningHeaderComponent } from '../lists/learning-header.component';
import { LearningService } from './learning.service';

const { ExploreLearningSeeAll, Learning, ZunoCuratedContentList } = NavigationLinks;

/** What the user may learn beyond what they are asked to, in rows that come and go by themselves. */
@Component({
  selector: 'orvel-learning',
  imports: [CarouselComponent, EmptyStateComponent, I18nPipe, LearningHeaderComponent, PageComponent],
  template: `
    <orvel-page fullWidth>
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="activeTab" />
      @for (carousel of visibleCarousels(); track carousel.title) {
        @let tiles = carousel.list.value();
        <orvel-carousel
          elementsHeight="tile418"
          [cards]="tiles"
          [carouselTitle]="carousel.title | i18n"
          [isVisibleSeeAllLink]="!!carousel.seeAllLink"
          [loading]="carousel.list.isLoading()"
          [itemCount]="tiles ? tiles.length : undefined"
          [seeAllNavigationLink]="carousel.seeAllLink"
          [showCarouselHeader]="true"
          [tileNavigationOption]="Learning"
          [tileViewAllNavigationLink]="carousel.seeAllLink"
          [totalCount]="tiles?.length"
        />
      }
      @if (failedCarousels().length || !visibleCarousels().length) {
        <orvel-empty-state
          subtitle="common.empty.learning-body"
          [hasFailed]="!!failedCarousels().length"
          (onRetry)="retry()"
        />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningComponent {
  private readonly learningService = inject(LearningService);

  /**
   * Repeats the constant of the module, which the template cannot see.
   */
  protected readonly Learning = Learning;
  protected readonly activeTab = LearningSection.ExploreLearning;
  /**
   * The order here is the order on the page. The template tracks rows by `title`, so titles have
   * to differ. An empty `seeAllLink` hides the link to the full list. The last row leaves out what
   * was launched; a tile whose `launched` is undefined counts as not launched and stays.
   */
  private readonly carousels = [
    {
      title: 'explore.learning.trending',
      list: new Loaded(() => this.learningService.getTrendings()),
      seeAllLink: '',
    },
    {
      title: 'explore.learning.trending.job-role',
      list: new Loaded(() => this.learningService.getJobRoleTrending()),
      seeAllLink: '',
    },
    {
      title: 'explore.learning.zuno-curated',
      list: new Loaded(() => this.learningService.getZunoCuratedContent()),
      seeAllLink: ZunoCuratedContentList.link,
    },
    {
      title: 'menu.learning.explore',
      list: new Loaded(() =>
        this.learningService.getLearnings().pipe(map((tiles) => tiles.filter(({ launched }) => !launched))),
      ),
      seeAllLink: ExploreLearningSeeAll.link,
    },
  ];
  /**
   * A loading row stays, so that its carousel can show that it is loading. Once loaded it needs at
   * least one tile: with lists of 5, 0, 3 and 0 tiles, the first and the third remain.
   */
  protected readonly visibleCarousels = computed(() =>
    this.carousels.filter(({ list }) => list.isLoading() || list.value()?.length),
  );
  protected readonly failedCarousels = computed(() => this.carousels.filter(({ list }) => list.hasFailed()));

  protected retry(): void {
    // The signal is read once, before the loop, so a list that stops counting as failed when its
    // retry starts does not disturb the others.
    for (const { list } of this.failedCarousels()) list.retry();
  }
}
