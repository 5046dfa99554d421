export * from './block/survey-block.component';
export * from './questions.component';
export * from './survey-page.component';
