/*
 * Shows one list of learning tiles under a heading, with a filter panel and a count of how many
 * tiles pass. The parent hands in the list and a heading key. The constructor links the list to a
 * filter service, and the template reads the filtered tiles and the request parameters back from
 * it. The unfiltered list still serves for the total and for the skeleton.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { Tile } from '@app/tiles';
import { FilteredPageComponent } from '@app/tiles/components';
import { SkeletonComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { FiltersLearningComponent } from '../filters/filters-learning.component';
import { LearningFiltersService } from '../filters/learning-filters.service';
import { TileGroupComponent } from '../lists/tile-group.component';

/** The frame of the lists that show all of what a row of the explore page begins with. */
@Component({
  selector: 'orvel-filtered-learning',
  imports: [
    FilteredPageComponent,
    FiltersLearningComponent,
    I18nPipe,
    SkeletonComponent,
    TileGroupComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  template: `
    @let title = heading() | i18n;
    <orvel-filtered-page
      #page
      emptyImageUrl="/assets/images/shared/empty-state/empty-state-explore.png"
      emptySubtitle="common.empty.learning-body"
      [list]="list()"
      [filters]="filters"
      [filterPanel]="filterPanel"
    >
      <orvel-view-header type="secondary" [title]="title" />
      <ng-template #filterPanel let-display let-isWanted="isWanted">
        @defer (when isWanted; prefetch on idle) {
          <orvel-filters-learning [display]="display" (closed)="page.showFilters()" />
        } @error {
          <orvel-try-again />
        }
      </ng-template>

      @let tiles = filters.filterTiles();
      @let all = list().value();
      <orvel-tile-group
        height="tile418"
        [heading]="all ? title + ' (' + tiles.length + '/' + all.length + ')' : title"
        [tiles]="tiles"
        [navigationOption]="Learning"
        [request]="filters.filterParameters()"
      >
        @if (!all?.length) {
          <orvel-skeleton />
        }
      </orvel-tile-group>
    </orvel-filtered-page>
  `,
  providers: [LearningFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilteredLearningComponent {
  /**
   * Provided by this component, so each such page has filters of its own, which end with it.
   */
  protected readonly filters = inject(LearningFiltersService);

  /** A translation key. */
  readonly heading = input.required<string>();
  /**
   * The parent makes it and so decides what is requested. With 12 tiles of which 3 pass, the
   * heading ends in "(3/12)"; without a value it has no count.
   */
  readonly list = input.required<Loaded<Tile[]>>();

  /**
   * Templates reach only members of the class, hence this copy.
   */
  protected readonly Learning = NavigationLinks.Learning;

  constructor() {
    // Must stay lazy: a required input throws when it is read in the constructor, before the
    // parent has bound it.
    this.filters.tiles = computed(() => this.list().value());
  }
}
