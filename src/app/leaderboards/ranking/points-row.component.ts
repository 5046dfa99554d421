import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApplyPlacePipe } from './apply-place.pipe';
import { BranchRowComponent } from './branch-row.component';

/** An employee in the ranking by points. */
@Component({
  selector: 'orvel-points-row',
  imports: [ApplyPlacePipe],
  templateUrl: './leaderboard-row.html',
  styleUrl: './leaderboard-row.scss',
  host: { role: 'row', '[class.highlighted]': 'row().active' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PointsRowComponent extends BranchRowComponent {
  protected override readonly nameWidth = 3;
}
