import { DestroyRef, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Router } from '@angular/router';
import { NavigationLinks } from '@app/core';
import { DocumentLibrarySearchKey, DocumentLibraryService, TileViewType } from './document-library.service';

const { Certificates, DocumentLibrary, ModuleDownloads, SavedNoticeboard } = NavigationLinks;

/**
 * The search field of a page. Whoever opens a notice and returns finds their text again; whoever leaves the library
 * begins anew.
 */
export function rememberedSearch(key: DocumentLibrarySearchKey): FormControl<string> {
  const libraryService = inject(DocumentLibraryService);
  const router = inject(Router);
  const search = new FormControl(libraryService.getSearchValue(key) ?? '', { nonNullable: true });
  search.valueChanges.subscribe((text) => libraryService.setSearchValue(key, text));

  inject(DestroyRef).onDestroy(() => {
    const next = `${router.currentNavigation()?.extractedUrl ?? ''}`;
    const leadsTo = ({ link }: { link: string }) => next.includes(link);
    if (!leadsTo(DocumentLibrary)) {
      libraryService.clearSearchValues();
      if (key !== DocumentLibrarySearchKey.DOCUMENTS_LIBRARY) libraryService.setViewType(TileViewType.Card);
    } else if (
      [DocumentLibrarySearchKey.CATEGORIES, DocumentLibrarySearchKey.SUBCATEGORY].includes(key) &&
      [ModuleDownloads, Certificates, SavedNoticeboard].some(leadsTo)
    ) {
      libraryService.clearSearchValues(key);
    }
  });
  return search;
}
