import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationLinks } from '@app/core';
import { TilesService } from '@app/tile-lists';
import { TileListComponent } from '@app/tiles/components';
import { ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';

/** All news of the operator. */
@Component({
  selector: 'orvel-news',
  imports: [EmptyStateComponent, PageComponent, TileListComponent, ViewHeaderComponent],
  template: `
    <orvel-page>
      <orvel-view-header [title]="navigationOption.name" />
      <orvel-tile-list
        height="tile420"
        [heading]="navigationOption.name"
        [of]="news"
        [navigationOption]="navigationOption"
      />
      @if (news.isEmpty()) {
        <orvel-empty-state />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewsComponent {
  private readonly tilesService = inject(TilesService);

  protected readonly navigationOption = NavigationLinks.News;
  protected readonly news = new Loaded(() => this.tilesService.getNews());
}
