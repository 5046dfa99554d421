import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { NavigationLink } from '@app/core';
import { Tile } from '@app/tiles';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { TileGroupComponent } from './tile-group.component';

/** A list that has what is still to do first, and then what is complete. Only the screen knows what to say of an empty one. */
@Component({
  selector: 'orvel-completion-groups',
  imports: [LoadingComponent, SkeletonComponent, TileGroupComponent],
  template: `
    @if (list().hasFailed()) {
      <orvel-loading [of]="list()" />
    } @else {
      @for (group of groups(); track group.isComplete) {
        @if (group.tiles.length || !list().value()) {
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
export class CompletionGroupsComponent {
  readonly list = input.required<Loaded<Tile[]>>();
  readonly openHeading = input.required<string>();
  readonly completeHeading = input.required<string>();
  readonly navigationOption = input.required<NavigationLink>();
  readonly isComplete = input((tile: Tile) => !!tile.isCompleted);
  /** In each group, until the list has come. */
  readonly skeletonCount = input(3);

  protected readonly skeletons = computed(() =>
    Array.from({ length: this.skeletonCount() }, (_, place) => place),
  );
  protected readonly groups = computed(() => {
    const tiles = this.list().value() ?? [];
    return [
      { heading: this.openHeading(), isComplete: false },
      { heading: this.completeHeading(), isComplete: true },
    ].map((group) => ({
      ...group,
      tiles: tiles.filter((tile) => this.isComplete()(tile) === group.isComplete),
    }));
  });
}
