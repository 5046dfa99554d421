import { InjectionToken } from '@angular/core';

/** What the search button needs of the search. */
export interface SearchEntry {
  openSearch(): void;
}

export const SEARCH_SERVICE_TOKEN = new InjectionToken<SearchEntry>('SEARCH_SERVICE_TOKEN');
