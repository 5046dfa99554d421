export * from './search/search-content.component';
