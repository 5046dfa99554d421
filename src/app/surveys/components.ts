export * from './block/survey-block.component';
export * from './knowledge-check-results-modal.component';
export * from './questions.component';
export * from './survey-page.component';
