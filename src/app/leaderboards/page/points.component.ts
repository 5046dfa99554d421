import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardsWrapperComponent } from './leaderboards-wrapper.component';

@Component({
  selector: 'orvel-points',
  imports: [LeaderboardsWrapperComponent],
  template: '<orvel-leaderboards-wrapper [activeTab]="LeaderboardType.POINTS" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PointsComponent {
  protected readonly LeaderboardType = LeaderboardType;
}
