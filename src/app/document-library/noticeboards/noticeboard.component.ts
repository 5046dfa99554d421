import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { NEVER } from 'rxjs';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { DocumentLibrarySearchKey, DocumentLibraryService } from '../frame/document-library.service';
import { LibraryHeaderComponent } from '../frame/library-header.component';
import { LibrarySearchComponent } from '../frame/library-search.component';
import { rememberedSearch } from '../frame/remembered-search';
import { settledText } from '../frame/settled-text';
import { ViewSelectorComponent } from '../frame/view-selector.component';
import { CategoryTileComponent } from './category-tile.component';
import { FoundNotices } from './found-notices';
import { NoticeboardService } from './noticeboard.service';
import { NoticesComponent } from './notices.component';

const TYPING_PAUSE_MS = 500;

/** The categories of notices, and a search in all of them. */
@Component({
  selector: 'orvel-noticeboard',
  imports: [
    CategoryTileComponent,
    EmptyStateComponent,
    I18nPipe,
    LibraryHeaderComponent,
    LibrarySearchComponent,
    LoadingComponent,
    NoticesComponent,
    PageComponent,
    ViewSelectorComponent,
  ],
  template: `
    <orvel-page>
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab" />
      @if (categories.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-documents.png"
          title="noticeboard.empty-state.title"
          subtitle="noticeboard.empty-state.subtitle"
        />
      } @else {
        <orvel-library-search
          [search]="search"
          [foundCount]="searchText() ? found.value()?.length : undefined"
        >
          <orvel-view-selector />
        </orvel-library-search>
        @if (!searchText()) {
          <h2 class="visually-hidden">{{ 'label.noticeboard.plural' | i18n }}</h2>
          @if (categories.hasFailed()) {
            <orvel-loading [of]="categories" />
          } @else {
            <orvel-notices cardHeight="tile230" [isLoading]="categories.isLoading()">
              @for (category of categories.value(); track category.id) {
                <orvel-category-tile
                  [category]="category"
                  (openCategory)="libraryService.navigateToNoticeboardCategory(category)"
                />
              }
            </orvel-notices>
          }
        } @else if (found.hasFailed()) {
          <orvel-loading [of]="found" />
        } @else if (found.isEmpty()) {
          <h2>{{ 'noticeboard.no-items' | i18n: { noticeboard: 'label.noticeboard' | i18n } }}</h2>
        } @else {
          @for (group of found.groups(); track group.title) {
            <orvel-notices
              [heading]="group.title"
              [notices]="group.notices"
              [isLoading]="found.isLoading()"
            />
          }
        }
      }
    </orvel-page>
  `,
  styles: `
    orvel-notices + orvel-notices {
      margin-top: var(--orvel-space-32);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticeboardComponent {
  private readonly noticeboardService = inject(NoticeboardService);
  protected readonly libraryService = inject(DocumentLibraryService);

  protected readonly activeTab = DocumentLibraryTab.Noticeboard;
  protected readonly search = rememberedSearch(DocumentLibrarySearchKey.NOTICEBOARD);
  protected readonly searchText = toSignal(this.search.valueChanges, { initialValue: this.search.value });
  private readonly searched = settledText(this.search, TYPING_PAUSE_MS);

  protected readonly categories = new Loaded(() => this.noticeboardService.getCategories());
  protected readonly found = new FoundNotices(() => {
    const text = this.searched();
    return text === undefined ? NEVER : this.noticeboardService.getFilterNoticeboards(text);
  });
}
