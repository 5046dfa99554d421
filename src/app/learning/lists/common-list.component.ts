import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { LearningSection } from '@app/core';
import { Tile } from '@app/tiles';
import { FilteredPageComponent } from '@app/tiles/components';
import { TryAgainComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { CommonFiltersComponent } from '../filters/common-filters.component';
import { CommonFiltersService } from '../filters/common-filters.service';
import { LearningHeaderComponent } from './learning-header.component';

/** The frame of the lists that share the common filters. */
@Component({
  selector: 'orvel-common-list',
  imports: [CommonFiltersComponent, FilteredPageComponent, LearningHeaderComponent, TryAgainComponent],
  template: `
    <orvel-filtered-page
      #page
      [emptyImageUrl]="emptyImageUrl()"
      [emptySubtitle]="emptySubtitle()"
      [list]="list()"
      [filters]="filters"
      [filterPanel]="filterPanel"
    >
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="section()" />
      <ng-template #filterPanel let-display let-isWanted="isWanted">
        @defer (when isWanted; prefetch on idle) {
          <orvel-common-filters [display]="display" (closed)="page.showFilters()" />
        } @error {
          <orvel-try-again />
        }
      </ng-template>
      <ng-content />
    </orvel-filtered-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CommonListComponent {
  protected readonly filters = inject(CommonFiltersService);

  readonly section = input.required<LearningSection>();
  readonly list = input.required<Loaded<Tile[]>>();
  readonly emptyImageUrl = input('/assets/images/shared/empty-state/empty-state-learning.png');
  readonly emptySubtitle = input('common.empty.learning-body');
}
