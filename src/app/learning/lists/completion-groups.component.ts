import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { NavigationLink } from '@app/core';
import { Tile } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { TileGroup, TileGroupsComponent } from './tile-groups.component';

/** A list that has what is still to do first, and then what is complete. */
@Component({
  selector: 'orvel-completion-groups',
  imports: [TileGroupsComponent],
  template: `
    <orvel-tile-groups
      [list]="list()"
      [groups]="groups()"
      [navigationOption]="navigationOption()"
      [skeletonCount]="skeletonCount()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletionGroupsComponent {
  readonly list = input.required<Loaded<Tile[]>>();
  readonly openHeading = input.required<string>();
  readonly completeHeading = input.required<string>();
  readonly navigationOption = input.required<NavigationLink>();
  readonly isComplete = input((tile: Tile) => !!tile.isCompleted);
  readonly skeletonCount = input(3);

  protected readonly groups = computed<TileGroup[]>(() => {
    const isComplete = this.isComplete();
    return [
      { heading: this.openHeading(), holds: (tile) => !isComplete(tile) },
      { heading: this.completeHeading(), holds: isComplete, isComplete: true },
    ];
  });
}
