import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  LearningSection,
  NavigationLinks,
  SettingsService,
} from '@app/core';
import { TilesService } from '@app/tile-lists';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { map } from 'rxjs';
import { CommonFiltersService } from '../../filters/common-filters.service';
import { FiltersGroupType } from '../../filters/filters-group';
import { CommonListComponent } from '../common-list.component';
import { injectListRoute } from '../list-route';
import { TileGroupComponent } from '../tile-group.component';

/** What the learning service thinks the user might like. */
@Component({
  selector: 'orvel-recommended',
  imports: [CommonListComponent, I18nPipe, SkeletonComponent, TileGroupComponent],
  template: `
    <orvel-common-list [section]="activeTab" [list]="recommendedForYou">
      @let tiles = filters.filterTiles();
      <orvel-tile-group
        [heading]="'menu.learning.recommended' | i18n"
        [itemCount]="recommendedForYou.value() ? tiles.length : undefined"
        [tiles]="tiles"
        [navigationOption]="navigationOption"
        [request]="filters.filterParameters()"
      >
        @if (!recommendedForYou.value()?.length) {
          <orvel-skeleton [showLoadingTile]="true" />
        }
      </orvel-tile-group>
    </orvel-common-list>
  `,
  providers: [CommonFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedComponent {
  private readonly route = injectListRoute(LearningSection.Recommended);
  private readonly tilesService = inject(TilesService);
  protected readonly filters = inject(CommonFiltersService);

  protected readonly activeTab = this.route.activeTab;
  protected readonly navigationOption = NavigationLinks.Recommended;
  protected readonly recommendedForYou = new Loaded(() =>
    this.tilesService.getRecommended().pipe(map((tiles) => tiles.filter(this.route.isAllowed))),
  );

  constructor() {
    this.filters.tiles = this.recommendedForYou.value;
    this.filters.filtersGroupType.set(FiltersGroupType.Recommended);
    void inject(SettingsService).setFeatureTab(this.activeTab);
    inject(EventNotifierService)
      .on(AppEventType.UpdateRecommendedModule)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.initRecommendedFroYou());
  }

  private initRecommendedFroYou(): void {
    this.recommendedForYou.reload();
  }
}
