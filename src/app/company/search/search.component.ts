import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from '@app/widgets/components';
import { SearchContentComponent } from './search-content.component';

/** The search for colleagues as a page, for phones. */
@Component({
  selector: 'orvel-search',
  imports: [PageComponent, SearchContentComponent, ViewHeaderComponent],
  template: `
    <orvel-page>
      <orvel-view-header title="common.search" />
      <orvel-search-content />
    </orvel-page>
  `,
  styles: `
    orvel-search-content {
      max-width: 64rem;
      margin-inline: auto;
      padding: 16px 24px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchComponent {}
