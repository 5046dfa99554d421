import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { CareerTreeItem, CareerTreeLevel } from './career-map.models';
import { JobRoleTileComponent } from './job-role-tile.component';

/** The job roles of a career path, level by level from left to right. Lines lead from one level to the next. */
@Component({
  selector: 'orvel-tree',
  imports: [JobRoleTileComponent],
  template: `
    @for (level of treeData(); track level.index) {
      <!-- Of two neighbours the one with more roles draws the line that joins them. -->
      <ul
        [class.joins-previous]="countRoles($index) > countRoles($index - 1)"
        [class.joins-next]="countRoles($index) >= countRoles($index + 1)"
      >
        @for (item of level.treeLevelItems; track $index) {
          <li><orvel-job-role-tile [tileData]="item" (clickItem)="clickItem.emit(item)" /></li>
        }
      </ul>
    }
  `,
  styleUrl: './tree.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TreeComponent {
  readonly treeData = input.required<readonly CareerTreeLevel[]>();
  readonly clickItem = output<CareerTreeItem>();

  /** Beyond the ends there is nothing to join. */
  protected countRoles(position: number): number {
    return this.treeData()[position]?.treeLevelItems.length ?? Infinity;
  }
}
