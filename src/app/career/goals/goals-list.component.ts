import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nService, NavigationLinks } from '@app/core';
import { TileGroup, TileGroupsComponent } from '@app/learning/components';
import { LearningStatus } from '@app/tiles';
import { CareerSection } from '@app/ui';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { CareerHeaderComponent } from '../career-header.component';
import { GoalService } from './goal.service';

const GROUPS = {
  'goals.not-started-goals': LearningStatus.notStarted,
  'goals.in-progress-goals': LearningStatus.inProgress,
  'goals.completed-goals': LearningStatus.completed,
};

/** What the user wants to reach: still to be signed off, under way and done. */
@Component({
  selector: 'orvel-goals-list',
  imports: [CareerHeaderComponent, EmptyStateComponent, PageComponent, TileGroupsComponent],
  template: `
    <orvel-page>
      <orvel-career-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (goals.isEmpty()) {
        <orvel-empty-state title="common.nothing-assigned" subtitle="common.nothing-assigned.check-back" />
      } @else {
        <orvel-tile-groups [list]="goals" [groups]="groups" [navigationOption]="navigationOption" />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalsListComponent {
  private readonly goalService = inject(GoalService);
  private readonly i18n = inject(I18nService);

  protected readonly section = CareerSection.Goals;
  protected readonly navigationOption = NavigationLinks.Goals;
  protected readonly goals = new Loaded(() => this.goalService.getGoals());
  protected readonly groups = Object.entries(GROUPS).map(([heading, status]): TileGroup => ({
    heading: this.i18n.translate(heading),
    holds: ({ statusValue }) => statusValue === status,
    isComplete: status === LearningStatus.completed,
  }));
}
