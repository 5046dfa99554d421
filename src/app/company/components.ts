export * from './page/company-modal.component';
export * from './search/search-content.component';
export * from './surveys/questions.component';
export * from './surveys/survey-block.component';
