import { InjectionToken } from '@angular/core';
import { Observable, of } from 'rxjs';

/** What the search button and the rows of colleagues need of the search. */
export interface SearchEntry {
  readonly searchOpen$: Observable<boolean>;
  openSearch(): void;
  closeSearch(): void;
}

/** Without the search the button does nothing. */
export const SEARCH_SERVICE_TOKEN = new InjectionToken<SearchEntry>('SEARCH_SERVICE_TOKEN', {
  factory: () => ({ searchOpen$: of(false), openSearch: () => undefined, closeSearch: () => undefined }),
});
