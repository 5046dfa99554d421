export * from './surveys/questions.component';
export * from './surveys/survey-block.component';
