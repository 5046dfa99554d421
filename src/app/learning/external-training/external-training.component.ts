import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { LearningHeaderComponent } from '../lists/learning-header.component';
import { TileGroupComponent } from '../lists/tile-group.component';
import { ExternalTrainingService } from './external-training.service';

/** What the learner has been asked to learn elsewhere. */
@Component({
  selector: 'orvel-external-training',
  imports: [
    EmptyStateComponent,
    I18nPipe,
    LearningHeaderComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    TileGroupComponent,
  ],
  template: `
    <orvel-page>
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (trainings.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-calendar.png"
          title="common.nothing-assigned"
          subtitle="common.nothing-assigned.check-back"
        />
      } @else if (trainings.hasFailed()) {
        <orvel-loading [of]="trainings" />
      } @else {
        <orvel-tile-group
          [heading]="'menu.learning.external-training' | i18n"
          [itemCount]="totalCount() || undefined"
          [tiles]="trainings.value() ?? []"
          [navigationOption]="navigationOption"
        >
          @if (trainings.isLoading()) {
            <orvel-skeleton />
            <orvel-skeleton />
            <orvel-skeleton />
          }
        </orvel-tile-group>
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalTrainingComponent {
  private readonly externalTrainingService = inject(ExternalTrainingService);

  protected readonly section = LearningSection.ExternalTraining;
  protected readonly navigationOption = NavigationLinks.ExternalTraining;
  protected readonly trainings = new Loaded(() => this.externalTrainingService.getExternalTrainings());
  protected readonly totalCount = computed(() => this.trainings.value()?.length ?? 0);
}
