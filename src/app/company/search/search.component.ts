import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from '@app/widgets/components';
import { SearchContentComponent } from './search-content.component';

/** The search for colleagues as a page, for phones. */
@Component({
  selector: 'orvel-search',
  imports: [PageComponent, SearchContentComponent, ViewHeaderComponent],
  template: `
    <orvel-page fullWidth>
      <orvel-view-header title="common.search" />
      <orvel-search-content />
    </orvel-page>
  `,
  styles: `
    orvel-search-content {
      min-height: 100%;
      align-content: start;
      padding: 16px 24px;
      background: var(--orvel-surface-color);
    }

    @media (width >= 992px) {
      orvel-search-content {
        min-height: 0;
        max-width: 64rem;
        margin: 24px auto;
        border-radius: var(--orvel-radius-card);
        box-shadow: var(--orvel-shadow-1);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchComponent {}
