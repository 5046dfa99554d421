import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardsWrapperComponent } from './leaderboards-wrapper.component';

@Component({
  selector: 'orvel-challenges',
  imports: [LeaderboardsWrapperComponent],
  template: '<orvel-leaderboards-wrapper [activeTab]="LeaderboardType.CHALLENGES" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChallengesComponent {
  protected readonly LeaderboardType = LeaderboardType;
}
