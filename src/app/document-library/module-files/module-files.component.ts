import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { I18nPipe, NavigationLinks, toSearchable } from '@app/core';
import { ModuleFile } from '@app/learning';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { FoundItemsComponent } from '../basic-tile/found-items.component';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { LibraryHeaderComponent } from '../frame/library-header.component';
import { LibrarySearchComponent } from '../frame/library-search.component';

/** The frame of the lists of files that come with online modules, which are found by their names. */
@Component({
  selector: 'orvel-module-files',
  imports: [
    EmptyStateComponent,
    FoundItemsComponent,
    I18nPipe,
    LibraryHeaderComponent,
    LibrarySearchComponent,
    LoadingComponent,
    PageComponent,
  ],
  template: `
    <orvel-page>
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab()" />
      @if (files().isEmpty()) {
        <orvel-empty-state [imageUrl]="emptyImageUrl()" [title]="emptyTitle()" [subtitle]="emptySubtitle()" />
      } @else if (files().hasFailed()) {
        <orvel-loading [of]="files()" />
      } @else {
        <orvel-library-search
          [search]="search"
          [placeholder]="'common.search' | i18n"
          [foundCount]="searchText() && files().value() ? foundFiles().length : undefined"
        />
        <h2 class="visually-hidden">{{ links[activeTab()].name | i18n }}</h2>
        <orvel-found-items [list]="files()" [items]="foundFiles()" />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModuleFilesComponent {
  readonly activeTab = input.required<DocumentLibraryTab>();
  readonly files = input.required<Loaded<ModuleFile[]>>();
  readonly emptyImageUrl = input.required<string>();
  readonly emptyTitle = input.required<string>();
  readonly emptySubtitle = input.required<string>();

  protected readonly links = NavigationLinks;
  protected readonly search = new FormControl('', { nonNullable: true });
  protected readonly searchText = toSignal(this.search.valueChanges, { initialValue: '' });
  protected readonly foundFiles = computed(() => {
    const text = toSearchable(this.searchText());
    const files = this.files().value() ?? [];
    return files.filter(({ name }) => toSearchable(name).includes(text));
  });
}
