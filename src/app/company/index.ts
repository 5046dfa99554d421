export * from './company.service';
export * from './search/search.service';
export * from './surveys/survey.models';
