import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, PlatformService, injectOpenedNotification } from '@app/core';
import { CarouselComponent } from '@app/tiles/components';
import { SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, OverviewCardComponent } from '@app/widgets/components';
import { EvaluationsService } from '../evaluations.service';

/** How the user has done in all that colleagues evaluate: a grid of cards, on phones a row to swipe. */
@Component({
  selector: 'orvel-evaluation-results',
  imports: [
    CarouselComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    OverviewCardComponent,
    SkeletonComponent,
  ],
  templateUrl: './evaluation-results.component.html',
  styleUrl: './evaluation-results.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationResultsComponent {
  private readonly evaluationsService = inject(EvaluationsService);
  private readonly openedNotification = injectOpenedNotification();

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly results = new PagedList(
    (page) => {
      this.openedNotification(); // it may be about a new one
      return this.evaluationsService.getEvaluationOverviewList(page);
    },
    ({ id, period }) => `${id}/${period.id}`, // the same evaluation comes back every few months
  ).fillTo(20);
}
