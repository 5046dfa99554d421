import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationLinks, NotificationService } from '@app/core';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { tap } from 'rxjs';
import { ExternalLinksService } from './external-links.service';

/** Pages outside the app that the operator recommends. */
@Component({
  selector: 'orvel-external-links',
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
      <orvel-view-header [title]="title" />
      @if (links.value(); as tiles) {
        <orvel-grid-layout #grid layoutDirection="grid" elementsHeight="tile405">
          @for (tile of tiles.slice(0, grid.reach()); track tile) {
            <orvel-tile-wrapper elements [tile]="tile" />
          }
        </orvel-grid-layout>
      }
      @if (links.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-documents.png"
          title="external-links.empty.title"
          subtitle="external-links.empty.subtitle"
        />
      }
      <orvel-loading [of]="links">
        <orvel-grid-layout layoutDirection="grid" elementsHeight="tile405">
          <orvel-skeleton elements />
          <orvel-skeleton elements />
          <orvel-skeleton elements />
        </orvel-grid-layout>
      </orvel-loading>
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalLinksComponent {
  private readonly externalLinksService = inject(ExternalLinksService);
  private readonly notificationService = inject(NotificationService);

  protected readonly title = NavigationLinks.ExternalLinks.name;
  protected readonly links = new Loaded(() =>
    this.externalLinksService.getAllExternalLinks().pipe(tap({ error: () => this.reportMissingLinks() })),
  );

  /** The links of one service look complete without those of the other. */
  private reportMissingLinks(): void {
    if (this.links.value()?.length) this.notificationService.showToast('error', 'common.error');
  }
}
