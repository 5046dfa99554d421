import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { TilesService } from '@app/tiles/lists';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';

/** All news of the operator. */
@Component({
  selector: 'orvel-news',
  imports: [
    EmptyStateComponent,
    GridLayoutComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    TileWrapperComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page>
      <orvel-view-header [title]="navigationOption.name" />
      @if (news.value(); as tiles) {
        <orvel-grid-layout #grid layoutDirection="grid" elementsHeight="tile420">
          @for (tile of tiles.slice(0, grid.reach()); track tile.id) {
            <orvel-tile-wrapper elements [tile]="tile" [navigationOption]="navigationOption" />
          }
        </orvel-grid-layout>
      }
      @if (news.isEmpty()) {
        <orvel-empty-state />
      }
      <orvel-loading [of]="news">
        <orvel-grid-layout layoutDirection="grid" elementsHeight="tile300">
          <orvel-skeleton elements />
          <orvel-skeleton elements />
          <orvel-skeleton elements />
        </orvel-grid-layout>
      </orvel-loading>
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewsComponent {
  private readonly tilesService = inject(TilesService);

  protected readonly navigationOption = NavigationLinks.News;
  protected readonly news = new Loaded(() => this.tilesService.getNews());
}
