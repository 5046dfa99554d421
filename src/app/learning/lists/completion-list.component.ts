import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks } from '@app/core';
import { Tile } from '@app/tiles';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { LearningHeaderComponent } from './learning-header.component';
import { TileGroupComponent } from './tile-group.component';

/** The frame of a list that has what is still to do first, and then what is complete. */
@Component({
  selector: 'orvel-completion-list',
  imports: [
    EmptyStateComponent,
    I18nPipe,
    LearningHeaderComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    TileGroupComponent,
  ],
  template: `
    <orvel-page>
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="section()" />
      @if (list().isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-learning.png"
          subtitle="common.empty.learning-body"
        />
      } @else if (list().hasFailed()) {
        <orvel-loading [of]="list()" />
      } @else {
        @for (group of groups(); track group.heading) {
          @if (group.tiles.length || !list().value()) {
            <orvel-tile-group
              [class.complete]="group.isComplete"
              [heading]="group.heading | i18n: { collections: name() }"
              [tiles]="group.tiles"
              [navigationOption]="navigationOption()"
            >
              @if (!list().value()) {
                <orvel-skeleton />
                <orvel-skeleton />
                <orvel-skeleton />
              }
            </orvel-tile-group>
          }
        }
      }
    </orvel-page>
  `,
  styles: `
    orvel-tile-group + orvel-tile-group {
      margin-top: var(--orvel-space-32);
    }

    .complete {
      --bordered-color: var(--orvel-color-success);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletionListComponent {
  readonly section = input.required<LearningSection>();
  readonly list = input.required<Loaded<Tile[]>>();
  /** What the items are called, for the headings. */
  readonly name = input.required<string>();
  readonly isComplete = input.required<(tile: Tile) => boolean>();

  protected readonly navigationOption = computed(() => NavigationLinks[this.section()]);
  protected readonly groups = computed(() => {
    const tiles = this.list().value() ?? [];
    return [
      { heading: 'collection.title.incomplete', isComplete: false },
      { heading: 'collection.title.complete', isComplete: true },
    ].map((group) => ({
      ...group,
      tiles: tiles.filter((tile) => this.isComplete()(tile) === group.isComplete),
    }));
  });
}
