import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardsWrapperComponent } from './leaderboards-wrapper.component';

@Component({
  selector: 'orvel-teams',
  imports: [LeaderboardsWrapperComponent],
  template: '<orvel-leaderboards-wrapper [activeTab]="LeaderboardType.TEAMS" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamsComponent {
  protected readonly LeaderboardType = LeaderboardType;
}
