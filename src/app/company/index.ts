export * from './colleagues/colleagues.models';
export * from './colleagues/company-user.mapper';
export * from './colleagues/directory.service';
export * from './company.service';
export * from './search/search.service';
export * from './surveys/survey-block.models';
export * from './surveys/survey.models';
export * from './surveys/survey.service';
