import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { TileGroupComponent } from '@app/learning/components';
import { LearningStatus } from '@app/tiles';
import { CareerSection } from '@app/ui';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { CareerHeaderComponent } from '../career-header.component';
import { GoalService } from './goal.service';

const GROUPS = [
  { heading: 'goals.not-started-goals', status: LearningStatus.notStarted },
  { heading: 'goals.in-progress-goals', status: LearningStatus.inProgress },
  { heading: 'goals.completed-goals', status: LearningStatus.completed },
];

/** What the user wants to reach: still to be signed off, under way and done. */
@Component({
  selector: 'orvel-goals-list',
  imports: [
    CareerHeaderComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    TileGroupComponent,
  ],
  template: `
    <orvel-page>
      <orvel-career-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (goals.isEmpty()) {
        <orvel-empty-state title="common.nothing-assigned" subtitle="common.nothing-assigned.check-back" />
      } @else if (goals.hasFailed()) {
        <orvel-loading [of]="goals" />
      } @else {
        @for (group of groups(); track group.status) {
          <orvel-tile-group
            [class.completed]="group.status === completed"
            [heading]="group.heading | i18n"
            [tiles]="group.tiles"
            [navigationOption]="navigationOption"
          >
            @if (goals.isLoading()) {
              <orvel-skeleton />
              <orvel-skeleton />
              <orvel-skeleton />
            }
          </orvel-tile-group>
        }
      }
    </orvel-page>
  `,
  styles: `
    orvel-tile-group + orvel-tile-group {
      margin-top: var(--orvel-space-32);
    }

    .completed {
      --bordered-color: var(--orvel-color-success);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalsListComponent {
  private readonly goalService = inject(GoalService);

  protected readonly section = CareerSection.Goals;
  protected readonly navigationOption = NavigationLinks.Goals;
  protected readonly completed = LearningStatus.completed;
  protected readonly goals = new Loaded(() => this.goalService.getGoals());
  protected readonly groups = computed(() => {
    const tiles = this.goals.value() ?? [];
    return GROUPS.map((group) => ({
      ...group,
      tiles: tiles.filter(({ statusValue }) => statusValue === group.status),
    })).filter(({ tiles: { length } }) => length || this.goals.isLoading());
  });
}
