import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks, SettingsService } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { FavouriteService } from '../../favourites/favourite.service';
import { CommonFiltersService } from '../../filters/common-filters.service';
import { FiltersGroupType } from '../../filters/filters-group';
import { CommonListComponent } from '../common-list.component';
import { TileGroupComponent } from '../tile-group.component';
import { FAVOURITE_GROUPS, isInGroup, toFavouriteCard } from './favourite-groups';

/** What the user has saved for later, one kind of item after the other. */
@Component({
  selector: 'orvel-favourites',
  imports: [CommonListComponent, I18nPipe, SkeletonComponent, TileGroupComponent],
  template: `
    <orvel-common-list
      emptyImageUrl="/assets/images/shared/empty-state/empty-state-favourites.png"
      emptySubtitle="common.empty.favourites-body"
      [section]="activeTab"
      [list]="favourites"
    >
      <h2>{{ 'menu.learning.favourites' | i18n }}</h2>
      @for (group of groups(); track group.heading) {
        @if (group.tiles.length || !favourites.value()) {
          <orvel-tile-group
            [heading]="group.heading | i18n"
            [height]="group.height"
            [tiles]="group.tiles"
            [navigationOption]="navigationOption"
            [request]="filters.filterParameters()"
          >
            @if (!favourites.value()) {
              <orvel-skeleton />
              <orvel-skeleton />
              <orvel-skeleton />
            }
          </orvel-tile-group>
        }
      }
    </orvel-common-list>
  `,
  styles: `
    orvel-tile-group {
      margin-top: 24px;
    }

    @media (width < 672px) {
      h2 {
        max-width: var(--orvel-tile-width);
        margin-inline: auto;
      }
    }
  `,
  providers: [CommonFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FavouritesComponent {
  private readonly favouriteService = inject(FavouriteService);
  protected readonly filters = inject(CommonFiltersService);

  protected readonly activeTab = LearningSection.Favourites;
  protected readonly navigationOption = NavigationLinks.Favourites;
  protected readonly favourites = new Loaded(() => this.favouriteService.getFavourites());
  /** Made once a load: a card keeps in its tile whether the item is still a favourite. */
  private readonly cards = computed(
    () => new Map(this.favourites.value()?.map((tile) => [tile, toFavouriteCard(tile)])),
  );
  protected readonly groups = computed(() =>
    FAVOURITE_GROUPS.map((group) => {
      const tiles = this.filters.filterTiles().filter((tile) => isInGroup(tile, group));
      return { ...group, tiles: tiles.map((tile) => this.cards().get(tile)!) };
    }),
  );

  constructor() {
    this.filters.tiles = this.favourites.value;
    this.filters.filtersGroupType.set(FiltersGroupType.Favourites);
    void inject(SettingsService).setFeatureTab(this.activeTab);
  }
}
