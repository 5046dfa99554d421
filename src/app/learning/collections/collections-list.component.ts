import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, LearningSection } from '@app/core';
import { Tile } from '@app/tiles';
import { Loaded } from '@app/widgets';
import { CompletionListComponent } from '../lists/completion-list.component';
import { CollectionsService } from './collections.service';

@Component({
  selector: 'orvel-collections-list',
  imports: [CompletionListComponent, I18nPipe],
  template: `
    <orvel-completion-list
      [section]="activeTab"
      [list]="collections"
      [name]="'menu.career.collections' | i18n"
      [isComplete]="isComplete"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CollectionsListComponent {
  private readonly collectionsService = inject(CollectionsService);

  protected readonly activeTab = LearningSection.Collections;
  protected readonly collections = new Loaded(() => this.collectionsService.getCollections());

  protected readonly isComplete = ({ totalItems, completedItems }: Tile) =>
    !!totalItems && completedItems === totalItems;
}
