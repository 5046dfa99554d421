export * from './page/company-modal.component';
export * from './search/search-content.component';
