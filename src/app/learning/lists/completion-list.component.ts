import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe, LearningSection, NavigationLinks } from '@app/core';
import { Tile } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { CompletionGroupsComponent } from './completion-groups.component';
import { LearningHeaderComponent } from './learning-header.component';

/** The frame of a list of learning that has what is still to do first, and then what is complete. */
@Component({
  selector: 'orvel-completion-list',
  imports: [CompletionGroupsComponent, EmptyStateComponent, I18nPipe, LearningHeaderComponent, PageComponent],
  template: `
    <orvel-page>
      <orvel-learning-header ngProjectAs="orvel-view-header" [section]="section()" />
      @if (list().isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-learning.png"
          subtitle="common.empty.learning-body"
        />
      } @else {
        <orvel-completion-groups
          [list]="list()"
          [openHeading]="'collection.title.incomplete' | i18n: { collections: name() }"
          [completeHeading]="'collection.title.complete' | i18n: { collections: name() }"
          [navigationOption]="navigationOption()"
          [isComplete]="isComplete()"
        />
      }
    </orvel-page>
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
}
