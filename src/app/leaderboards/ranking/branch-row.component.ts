import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ApplyPlacePipe } from './apply-place.pipe';
import { LeaderboardRow } from './ranking.models';

/** A competitor on a team leaderboard or in a challenge. */
@Component({
  selector: 'orvel-branch-row',
  imports: [ApplyPlacePipe],
  templateUrl: './leaderboard-row.html',
  styleUrl: './leaderboard-row.scss',
  host: { role: 'row' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BranchRowComponent {
  readonly row = input.required<LeaderboardRow>();
  protected readonly nameWidth: number = 8;
}
