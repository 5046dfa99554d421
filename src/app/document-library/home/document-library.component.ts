import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { I18nPipe, I18nService, MIN_SEARCH_LENGTH, NavigationLinks } from '@app/core';
import { GridLayoutComponent } from '@app/tiles/components';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { NEVER, Observable } from 'rxjs';
import { FoundItemsComponent } from '../basic-tile/found-items.component';
import { DocumentLibrarySearchKey, DocumentLibraryService } from '../frame/document-library.service';
import { LibrarySearchComponent } from '../frame/library-search.component';
import { rememberedSearch } from '../frame/remembered-search';
import { settledText } from '../frame/settled-text';
import { CategoryTileComponent } from '../noticeboards/category-tile.component';
import { FoundNotices } from '../noticeboards/found-notices';
import { NoticeboardService } from '../noticeboards/noticeboard.service';

const TYPING_PAUSE_MS = 1000;

const { Certificates, Home, ModuleDownloads } = NavigationLinks;

/** The way to everything in the library, and a search in all of it. */
@Component({
  selector: 'orvel-document-library',
  imports: [
    CategoryTileComponent,
    FoundItemsComponent,
    GridLayoutComponent,
    I18nPipe,
    LibrarySearchComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page>
      <orvel-view-header
        type="secondary"
        title="menu.document-library"
        [useEmitter]="true"
        (onBackEmitter)="open(Home.link)"
      />
      <h2>{{ 'menu.document' | i18n }}</h2>
      <orvel-library-search [search]="search" [foundCount]="foundCount()" />
      @if (isSearching()) {
        <orvel-found-items
          [heading]="ModuleDownloads.name | i18n"
          [list]="downloads"
          [items]="downloads.value() ?? []"
        />
        <orvel-found-items
          [heading]="Certificates.name | i18n"
          [list]="certificates"
          [items]="certificates.value() ?? []"
        />
        @for (group of notices.groups(); track group.title) {
          <orvel-found-items [heading]="group.title" [list]="notices" [items]="group.notices" />
        }
      } @else {
        <orvel-grid-layout layoutDirection="grid" elementsHeight="tile230">
          <ng-container ngProjectAs="[elements]">
            @for (section of sections; track section.link) {
              <orvel-category-tile [category]="section.category" (openCategory)="open(section.link)" />
            }
            @for (category of categories.value(); track category.id) {
              <orvel-category-tile
                [category]="category"
                (openCategory)="libraryService.navigateToNoticeboardCategory(category)"
              />
            }
            @if (categories.isLoading()) {
              <orvel-skeleton />
              <orvel-skeleton />
              <orvel-skeleton />
            }
          </ng-container>
        </orvel-grid-layout>
        @if (categories.hasFailed()) {
          <orvel-loading [of]="categories" />
        }
      }
    </orvel-page>
  `,
  styles: `
    h2 {
      margin-bottom: var(--orvel-space-12);
    }

    @media (width < 992px) {
      orvel-grid-layout {
        --orvel-tile-gap: 12px;
      }
    }
  `,
  host: { '[style.--orvel-tile-width]': 'libraryService.tileWidth()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentLibraryComponent {
  private readonly i18n = inject(I18nService);
  private readonly noticeboardService = inject(NoticeboardService);
  private readonly router = inject(Router);
  protected readonly libraryService = inject(DocumentLibraryService);

  protected readonly Certificates = Certificates;
  protected readonly Home = Home;
  protected readonly ModuleDownloads = ModuleDownloads;
  /** They look like categories. */
  protected readonly sections = [ModuleDownloads, Certificates].map(({ name, link }) => ({
    link,
    category: {
      id: null,
      title: this.i18n.translate(name),
      backgroundURL: '',
      unreadItems: 0,
      signoffRequiredItems: 0,
    },
  }));
  protected readonly categories = new Loaded(() => this.noticeboardService.getCategories());

  protected readonly search = rememberedSearch(DocumentLibrarySearchKey.DOCUMENTS_LIBRARY);
  private readonly searchText = toSignal(this.search.valueChanges, { initialValue: this.search.value });
  private readonly searched = settledText(this.search, TYPING_PAUSE_MS);
  protected readonly isSearching = computed(() => isLongEnough(this.searchText()));

  protected readonly downloads = new Loaded(() =>
    this.find((text) => this.noticeboardService.getFilterDownloads(text)),
  );
  protected readonly certificates = new Loaded(() =>
    this.find((text) => this.noticeboardService.getFilterCertificates(text)),
  );
  protected readonly notices = new FoundNotices(() =>
    this.find((text) => this.noticeboardService.getFilterNoticeboards(text)),
  );

  /** Once all of them have answered. */
  protected readonly foundCount = computed(() => {
    const answers = [this.downloads.value(), this.certificates.value(), this.notices.value()];
    return this.isSearching() && answers.every((answer) => !!answer) ? answers.flat().length : undefined;
  });

  protected open(link: string): void {
    void this.router.navigateByUrl(link);
  }

  private find<Item>(request: (text: string) => Observable<Item[]>): Observable<Item[]> {
    const text = this.searched();
    return text && isLongEnough(text) ? request(text) : NEVER;
  }
}

const isLongEnough = (text: string) => text.trim().length >= MIN_SEARCH_LENGTH;
