/*
 * Shows the external links as one tile list, with an empty state if there are none. The service
 * can deliver links and then still fail, when only one of its two sources has answered. The page
 * adds a toast for that case, since the list alone would not show that anything is missing.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NavigationLinks, NotificationService } from '@app/core';
import { TileListComponent } from '@app/tiles/components';
import { ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { tap } from 'rxjs';
import { ExternalLinksService } from './external-links.service';

/** Pages outside the app that the operator recommends. */
@Component({
  selector: 'orvel-external-links',
  imports: [EmptyStateComponent, PageComponent, TileListComponent, ViewHeaderComponent],
  template: `
    <orvel-page>
      <orvel-view-header [title]="title" />
      <orvel-tile-list height="tile405" [heading]="title" [of]="links" />
      @if (links.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-documents.png"
          title="external-links.empty.title"
          subtitle="external-links.empty.subtitle"
        />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalLinksComponent {
  private readonly externalLinksService = inject(ExternalLinksService);
  private readonly notificationService = inject(NotificationService);

  protected readonly title = NavigationLinks.ExternalLinks.name;
  /**
   * `tap` only looks on: the error still reaches `Loaded`, which needs it to know that the load
   * has failed.
   */
  protected readonly links = new Loaded(() =>
    this.externalLinksService.getAllExternalLinks().pipe(tap({ error: () => this.reportMissingLinks() })),
  );

  /** The links of one service look complete without those of the other. */
  private reportMissingLinks(): void {
    // The links that did arrive come before the error, so they can be read here. If there are
    // none, the page shows the failure itself and a toast would repeat it.
    if (this.links.value()?.length) this.notificationService.showToast('error', 'common.error');
  }
}
