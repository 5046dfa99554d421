import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconButtonComponent } from '@app/ui/components';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { LibraryHeaderComponent } from '../frame/library-header.component';
import { LibrarySearchComponent } from '../frame/library-search.component';
import { ViewSelectorComponent } from '../frame/view-selector.component';
import { NoticeGroup } from './notice-group';
import { NoticeboardItem } from './noticeboard.models';
import { NoticesComponent } from './notices.component';

/** The page of a group of notices. What is put inside comes before them. */
@Component({
  selector: 'orvel-notices-page',
  imports: [
    I18nPipe,
    LibraryHeaderComponent,
    LibrarySearchComponent,
    LoadingComponent,
    NoticesComponent,
    OrvelIconButtonComponent,
    PageComponent,
    ViewSelectorComponent,
  ],
  template: `
    @let all = group().notices;
    <orvel-page>
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab" />
      <orvel-library-search
        [search]="group().search"
        [foundCount]="group().searchText() && all.value() ? group().found().length : undefined"
      >
        <orvel-view-selector />
      </orvel-library-search>
      <div class="title">
        <orvel-icon-button
          icon="arrow-left"
          [aria-label]="'common.back' | i18n"
          (onClick)="group().goBack()"
        />
        @if (title()) {
          <h2>{{ title() }}</h2>
        }
      </div>
      @if (all.hasFailed()) {
        <orvel-loading [of]="all" />
      } @else if (group().hasNothing()) {
        <h3>{{ 'noticeboard.no-items' | i18n: { noticeboard: 'label.noticeboard' | i18n } }}</h3>
      } @else {
        <orvel-notices [notices]="notices()" [isLoading]="all.isLoading()"><ng-content /></orvel-notices>
      }
    </orvel-page>
  `,
  styles: `
    .title {
      --orvel-icon-button-color: currentColor;

      display: flex;
      align-items: center;
      gap: var(--orvel-space-4);
      min-height: 4.4rem;
      margin: -8px 0 var(--orvel-space-12) -4px; /* the arrow stands in line with the notices */
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticesPageComponent {
  readonly group = input.required<NoticeGroup>();
  readonly title = input<string>();
  /** Those that are to be seen now. */
  readonly notices = input.required<readonly NoticeboardItem[]>();

  protected readonly activeTab = DocumentLibraryTab.Noticeboard;
}
