import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { SearchService } from '@app/company';
import { NavigationLinks, PlatformService } from '@app/core';
import { EmptyStateComponent } from '@app/widgets/components';

/** Nobody has been thanked yet. Somebody could begin. */
@Component({
  selector: 'orvel-recognition-empty-list',
  imports: [EmptyStateComponent],
  template: `
    <orvel-empty-state
      imageUrl="/assets/images/shared/empty-state/empty-state-rocket.png"
      title="recognition.no-recognitions-yet"
      subtitle="recognition.take-first-step"
      action="recognition.search-coworker"
      (onAction)="handleSearchCoworker()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionEmptyListComponent {
  private readonly platformService = inject(PlatformService);
  private readonly router = inject(Router);
  private readonly searchService = inject(SearchService);

  protected handleSearchCoworker(): void {
    if (this.platformService.isDesktopSize()) this.searchService.openSearch();
    else void this.router.navigateByUrl(NavigationLinks.Search.link);
  }
}
