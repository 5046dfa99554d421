import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { NavigationLink } from '@app/core';
import { Tile } from '@app/tiles';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { TileGroupComponent } from './tile-group.component';

export interface TileGroup {
  heading: string;
  holds: (tile: Tile) => boolean;
  /** Its tiles are marked as done. */
  isComplete?: boolean;
}

/** A list in several groups, of which empty ones are left out. Only the screen knows what to say of an empty list. */
@Component({
  selector: 'orvel-tile-groups',
  imports: [LoadingComponent, SkeletonComponent, TileGroupComponent],
  template: `
    @if (list().hasFailed()) {
      <orvel-loading [of]="list()" />
    } @else {
      @for (group of filledGroups(); track group.heading) {
        <orvel-tile-group
          [class.complete]="group.isComplete"
          [heading]="group.heading"
          [tiles]="group.tiles"
          [navigationOption]="navigationOption()"
        >
          @if (!list().value()) {
            @for (place of skeletons(); track place) {
              <orvel-skeleton />
            }
          }
        </orvel-tile-group>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    orvel-tile-group + orvel-tile-group {
      margin-top: var(--orvel-space-32);
    }

    .complete {
      --bordered-color: var(--orvel-color-success);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileGroupsComponent {
  readonly list = input.required<Loaded<Tile[]>>();
  readonly groups = input.required<TileGroup[]>();
  readonly navigationOption = input.required<NavigationLink>();
  /** In each group, until the list has come. */
  readonly skeletonCount = input(3);

  protected readonly skeletons = computed(() =>
    Array.from({ length: this.skeletonCount() }, (_, place) => place),
  );
  protected readonly filledGroups = computed(() => {
    const tiles = this.list().value();
    return this.groups()
      .map((group) => ({ ...group, tiles: tiles?.filter(group.holds) ?? [] }))
      .filter((group) => !tiles || group.tiles.length);
  });
}
