import { InjectionToken } from '@angular/core';

/** What the search button needs of the search. */
export interface SearchEntry {
  openSearch(): void;
}

/** Without the search the button does nothing. */
export const SEARCH_SERVICE_TOKEN = new InjectionToken<SearchEntry>('SEARCH_SERVICE_TOKEN', {
  factory: () => ({ openSearch: () => undefined }),
});
