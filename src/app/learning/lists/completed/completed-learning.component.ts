import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks } from '@app/core';
import { TilesService } from '@app/tile-lists';
import { Tile } from '@app/tiles';
import { FilteredPageComponent } from '@app/tiles/components';
import { SkeletonComponent, TryAgainComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { CompletedFiltersComponent } from '../../filters/completed-filters.component';
import { CompletedFiltersService } from '../../filters/completed-filters.service';
import { LearningHeaderComponent } from '../learning-header.component';
import { injectListRoute } from '../list-route';
import { TileGroupComponent } from '../tile-group.component';
import { CareerService } from './career.service';

/** These have no page in the career area. */
const OPTIONAL_TYPES = ['bitesize-resource', 'optional-learning'];

/** What the user has finished: learning, or what belongs to the career. */
@Component({
  selector: 'orvel-completed-learning',
  imports: [
    CompletedFiltersComponent,
    FilteredPageComponent,
    I18nPipe,
    LearningHeaderComponent,
    SkeletonComponent,
    TileGroupComponent,
    TryAgainComponent,
  ],
  template: `
    <orvel-filtered-page
      #page
      emptyImageUrl="/assets/images/shared/empty-state/empty-state-completed.png"
      [emptySubtitle]="isCareer ? 'career.empty-state.subtitle' : 'common.empty.complete-body'"
      [list]="completed"
      [filters]="filters"
      [filterPanel]="filterPanel"
    >
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="activeTab" />
      <ng-template #filterPanel let-display let-isWanted="isWanted">
        @defer (when isWanted; prefetch on idle) {
          <orvel-completed-filters [display]="display" (closed)="page.showFilters()" />
        } @error {
          <orvel-try-again />
        }
      </ng-template>

      @let tiles = filters.filterTiles();
      @let all = completed.value();
      @let title = (isCareer ? 'menu.career.completed' : 'menu.learning.completed') | i18n;
      <orvel-tile-group
        [heading]="all ? title + ' (' + tiles.length + '/' + all.length + ')' : title"
        [tiles]="tiles"
        [navigationOption]="navigationOption"
        [request]="filters.filterParameters()"
      >
        @if (!all?.length) {
          <orvel-skeleton [showLoadingTile]="true" />
        }
      </orvel-tile-group>
    </orvel-filtered-page>
  `,
  providers: [CompletedFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedLearningComponent {
  private readonly careerService = inject(CareerService);
  private readonly tilesService = inject(TilesService);
  protected readonly filters = inject(CompletedFiltersService);

  protected readonly activeTab = injectListRoute(LearningSection.Completed).activeTab;
  protected readonly isCareer = this.activeTab === LearningSection.CareerCompleted;
  protected readonly navigationOption = ({ type = '' }: Tile) =>
    this.isCareer && !OPTIONAL_TYPES.includes(type)
      ? NavigationLinks.CareerCompleted
      : NavigationLinks.Completed;
  protected readonly completed = new Loaded(() =>
    this.isCareer ? this.careerService.getCompletedCareer() : this.tilesService.getCompletedLearning(),
  );

  constructor() {
    this.filters.tiles = this.completed.value;
  }
}
